/*
 * Looks up countries by their official letters and gives the letters back for a country. Rows
 * lists each country as a pair such as DE-DEU, and Build turns the pairs into the one Table that
 * the lookups share, once, when the class is first used. GetCode logs an unknown text and answers
 * None, whereas the two GetString methods throw for a code that has no row. Callers that are
 * unsure of a code can ask IsEmpty or TryGetCodeData first.
 */
using Engine;

namespace VornEngine;

/// <summary>A country with its official two and three capital letters.</summary>
public sealed record CCountryCode(ECountryCode Code, string TwoCharName, string ThreeCharName);

/// <summary>Translates between countries and their official codes.</summary>
public static class CCountryCodes
{
    private const ECountryCode Empty = ECountryCode.None;

    // In the order of the countries' English names.
    private const string Rows = """
        AF-AFG AX-ALA AL-ALB DZ-DZA AS-ASM AD-AND AO-AGO AI-AIA AQ-ATA AG-ATG AR-ARG AM-ARM AW-ABW AU-AUS
        AT-AUT AZ-AZE BS-BHS BH-BHR BD-BGD BB-BRB BY-BLR BE-BEL BZ-BLZ BJ-BEN BM-BMU BT-BTN BO-BOL BQ-BES
        BA-BIH BW-BWA BV-BVT BR-BRA IO-IOT BN-BRN BG-BGR BF-BFA BI-BDI CV-CPV KH-KHM CM-CMR CA-CAN KY-CYM
        CF-CAF TD-TCD CL-CHL CN-CHN CX-CXR CC-CCK CO-COL KM-COM CD-COD CG-COG CK-COK CR-CRI CI-CIV HR-HRV
        CU-CUB CW-CUW CY-CYP CZ-CZE DK-DNK DJ-DJI DM-DMA DO-DOM EC-ECU EG-EGY SV-SLV GQ-GNQ ER-ERI EE-EST
        SZ-SWZ ET-ETH FK-FLK FO-FRO FJ-FJI FI-FIN FR-FRA GF-GUF PF-PYF TF-ATF GA-GAB GM-GMB GE-GEO DE-DEU
        GH-GHA GI-GIB GR-GRC GL-GRL GD-GRD GP-GLP GU-GUM GT-GTM GG-GGY GN-GIN GW-GNB GY-GUY HT-HTI HM-HMD
        VA-VAT HN-HND HK-HKG HU-HUN IS-ISL IN-IND ID-IDN IR-IRN IQ-IRQ IE-IRL IM-IMN IL-ISR IT-ITA JM-JAM
        JP-JPN JE-JEY JO-JOR KZ-KAZ KE-KEN KI-KIR KP-PRK KR-KOR KW-KWT KG-KGZ LA-LAO LV-LVA LB-LBN LS-LSO
        LR-LBR LY-LBY LI-LIE LT-LTU LU-LUX MO-MAC MY-MYS MX-MEX NL-NLD NZ-NZL MK-MKD MG-MDG MW-MWI MV-MDV
        ML-MLI MT-MLT MH-MHL MQ-MTQ MR-MRT MU-MUS YT-MYT FM-FSM MD-MDA MC-MCO MN-MNG ME-MNE MS-MSR MA-MAR
        MZ-MOZ MM-MMR NA-NAM NR-NRU NP-NPL NC-NCL NI-NIC NE-NER NG-NGA NU-NIU NF-NFK MP-MNP NO-NOR OM-OMN
        PK-PAK PW-PLW PS-PSE PA-PAN PG-PNG PY-PRY PE-PER PH-PHL PN-PCN PL-POL PT-PRT PR-PRI QA-QAT RE-REU
        RO-ROU RU-RUS RW-RWA BL-BLM SH-SHN KN-KNA LC-LCA MF-MAF PM-SPM VC-VCT WS-WSM SM-SMR ST-STP SA-SAU
        SN-SEN RS-SRB SC-SYC SL-SLE SG-SGP SX-SXM SK-SVK SI-SVN SB-SLB SO-SOM ZA-ZAF GS-SGS SS-SSD ES-ESP
        LK-LKA SD-SDN SR-SUR SJ-SJM SE-SWE CH-CHE SY-SYR TW-TWN TJ-TJK TZ-TZA TH-THA TL-TLS TG-TGO TK-TKL
        TO-TON TT-TTO TN-TUN TR-TUR TM-TKM TC-TCA TV-TUV UG-UGA UA-UKR AE-ARE GB-GBR UM-UMI US-USA UY-URY
        UZ-UZB VU-VUT VE-VEN VN-VNM VG-VGB VI-VIR WF-WLF EH-ESH YE-YEM ZM-ZMB ZW-ZWE
        """;

    /// <summary>
    /// Rows is a compile-time constant, so Build can read it here. An exception in Build reaches
    /// the first user of the class as a TypeInitializationException, and the class stays unusable.
    /// </summary>
    private static readonly CCodeTable<ECountryCode, CCountryCode> Table = Build();

    /// <summary>Takes two or three letters in any case; <see cref="ECountryCode.None"/> for what is no code.</summary>
    public static ECountryCode GetCode(string countryCode)
    {
        var upper = countryCode.ToUpperInvariant();
        // The length picks the lookup: "de" and "DEU" both give DE, while "D" or an empty text
        // fails both tests and falls through to the error.
        if ((upper.Length == 2 && Table.TryGetByTwoChars(upper, out var code)) || (upper.Length == 3 && Table.TryGetByThreeChars(upper, out code)))
            return code;

        EngineLog.Write(LogType.Error, $"Country code enum not found for countryCode:{countryCode}");
        return Empty;
    }

    public static bool IsEmpty(ECountryCode code) => code == Empty;

    public static bool TryGetCodeData(ECountryCode code, out CCountryCode data) => Table.TryGetData(code, out data);

    public static string GetStringTwoCharFormat(ECountryCode code) => DataOf(code).TwoCharName;

    public static string GetStringThreeCharFormat(ECountryCode code) => DataOf(code).ThreeCharName;

    private static CCountryCode DataOf(ECountryCode code) =>
        Table.TryGetData(code, out var data) ? data : throw new ArgumentException($"The country {code} has no code", nameof(code));

    private static CCodeTable<ECountryCode, CCountryCode> Build()
    {
        var table = new CCodeTable<ECountryCode, CCountryCode>("country", (code, two, three) => new CCountryCode(code, two, three));
        // A null separator splits at white space, so line breaks and indentation do not matter. In
        // AF-AFG the first two characters serve as enum name and two-letter code, and those from
        // index 3 on are the three-letter code. Enum.Parse minds case here and throws for a name
        // that ECountryCode lacks.
        foreach (var row in Rows.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries))
            table.Add(Enum.Parse<ECountryCode>(row[..2]), row[..2], row[3..]);
        table.Validate();
        return table;
    }
}
