/*
 * Identifies languages by numbers that run on from None = 0 by position, Ab 1 and Aa 2, so a
 * member added anywhere but at the end shifts those after it. CLanguageCodes parses its rows into
 * these names, ignoring case, and throws for a row without a member.
 */
namespace VornEngine;

/// <summary>Languages by their two-letter code, in the order of their English names. The numbers are fixed.</summary>
public enum ELanguageCode
{
    None = 0,
    Ab, Aa, Af, Ak, Sq, Am, Ar, An, Hy, As, Av, Ae, Ay, Az, Bm, Ba, Eu, Be, Bn, Bi, Bs, Br, Bg, My, Ca, Ch, Ce, Ny,
    Zh, Cu, Cv, Kw, Co, Cr, Hr, Cs, Da, Dv, Nl, Dz, En, Eo, Et, Ee, Fo, Fj, Fi, Fr, Fy, Ff, Gd, Gl, Lg, Ka, De, El,
    Kl, Gn, Gu, Ht, Ha, He, Hz, Hi, Ho, Hu, Is, Io, Ig, Id, Ia, Ie, Iu, Ik, Ga, It, Ja, Jv, Kn, Kr, Ks, Kk, Km, Ki,
    Rw, Ky, Kv, Kg, Ko, Kj, Ku, Lo, La, Lv, Li, Ln, Lt, Lu, Lb, Mk, Mg, Ms, Ml, Mt, Gv, Mi, Mr, Mh, Mn, Na, Nv, Nd,
    Nr, Ng, Ne, No, Nb, Nn, Ii, Oc, Oj, Or, Om, Os, Pi, Ps, Fa, Pl, Pt, Pt_Br, Pa, Qu, Ro, Rm, Rn, Ru, Se, Sm, Sg, Sa,
    Sc, Sr, Sn, Sd, Si, Sk, Sl, So, St, Es, Su, Sw, Ss, Sv, Tl, Ty, Tg, Ta, Tt, Te, Th, Bo, Ti, To, Ts, Tn, Tr, Tk,
    Tw, Ug, Uk, Ur, Uz, Ve, Vi, Vo, Wa, Cy, Wo, Xh, Yi, Yo, Za, Zu,
}
