-- A sum as a notice says it, grouped as India does: "₹1,25,000", and "₹12.50" where there are paise.
create function public.rupees_text(p_rupees numeric) returns text language sql immutable set search_path = ''
return '₹' || to_char(p_rupees, 'FM99,99,99,99,990' || case when p_rupees <> trunc(p_rupees) then '.00' else '' end);
