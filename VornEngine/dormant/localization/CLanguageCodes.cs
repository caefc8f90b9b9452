/*
 * Translates language codes between text and ELanguageCode, in two or three letters. Build fills
 * one shared Table from Rows on first use; GetCode searches it by two letters, then by three, and
 * only then asks CLanguageCodesOld for outdated spellings. Text that matches nothing is logged and
 * becomes None, while asking for the letters of a language without a row throws. GetString lets an
 * ILanguageCodeFormatter choose between the two lengths and shape the result.
 */
using Engine;

namespace VornEngine;

/// <summary>A language with its two and its three small letters.</summary>
public sealed record CLanguageCode(ELanguageCode Code, string TwoCharName, string ThreeCharName);

/// <summary>
/// A formatter has to answer with one of the last two; None makes CLanguageCodes.GetString throw.
/// </summary>
public enum ELanguageIsoStandard
{
    None = 0,
    TwoLetters_ISO6391 = 1,
    ThreeLetters_ISO6392 = 2,
}

/// <summary>Writes a language's code the way somebody else wants it.</summary>
public interface ILanguageCodeFormatter
{
    ELanguageIsoStandard GetStandard();

    /// <summary>
    /// Receives the code as the table holds it, in small letters such as "de" or "deu", according
    /// to what GetStandard answered.
    /// </summary>
    string Format(string rawString);
}

/// <summary>Translates between languages and their codes.</summary>
public static class CLanguageCodes
{
    private const ELanguageCode Empty = ELanguageCode.None;

    // In the order of the languages' English names. Brazilian Portuguese has no three letters of its own.
    private const string Rows = """
        ab-abk aa-aar af-afr ak-aka sq-sqi am-amh ar-ara an-arg hy-hye as-asm av-ava ae-ave ay-aym az-aze
        bm-bam ba-bak eu-eus be-bel bn-ben bi-bis bs-bos br-bre bg-bul my-mya ca-cat ch-cha ce-che ny-nya
        zh-zho cu-chu cv-chv kw-cor co-cos cr-cre hr-hrv cs-ces da-dan dv-div nl-nld dz-dzo en-eng eo-epo
        et-est ee-ewe fo-fao fj-fij fi-fin fr-fra fy-fry ff-ful gd-gla gl-glg lg-lug ka-kat de-deu el-ell
        kl-kal gn-grn gu-guj ht-hat ha-hau he-heb hz-her hi-hin ho-hmo hu-hun is-isl io-ido ig-ibo id-ind
        ia-ina ie-ile iu-iku ik-ipk ga-gle it-ita ja-jpn jv-jav kn-kan kr-kau ks-kas kk-kaz km-khm ki-kik
        rw-kin ky-kir kv-kom kg-kon ko-kor kj-kua ku-kur lo-lao la-lat lv-lav li-lim ln-lin lt-lit lu-lub
        lb-ltz mk-mkd mg-mlg ms-msa ml-mal mt-mlt gv-glv mi-mri mr-mar mh-mah mn-mon na-nau nv-nav nd-nde
        nr-nbl ng-ndo ne-nep no-nor nb-nob nn-nno ii-iii oc-oci oj-oji or-ori om-orm os-oss pi-pli ps-pus
        fa-fas pl-pol pt-por pt_br-_ pa-pan qu-que ro-ron rm-roh rn-run ru-rus se-sme sm-smo sg-sag sa-san
        sc-srd sr-srp sn-sna sd-snd si-sin sk-slk sl-slv so-som st-sot es-spa su-sun sw-swa ss-ssw sv-swe
        tl-tgl ty-tah tg-tgk ta-tam tt-tat te-tel th-tha bo-bod ti-tir to-ton ts-tso tn-tsn tr-tur tk-tuk
        tw-twi ug-uig uk-ukr ur-urd uz-uzb ve-ven vi-vie vo-vol wa-wln cy-cym wo-wol xh-xho yi-yid yo-yor
        za-zha zu-zul
        """;

    private static readonly CCodeTable<ELanguageCode, CLanguageCode> Table = Build();

    /// <summary>Takes a code in any case, outdated ones too; <see cref="ELanguageCode.None"/> for what is no code.</summary>
    public static ELanguageCode GetCode(string languageCode)
    {
        var lower = languageCode.ToLowerInvariant();
        // The order gives current codes precedence over old ones. "de" is found by two letters,
        // "deu" by three, and "jp" only in the old list, which gives Ja. "pt-BR" is found among
        // the two-letter names, as "pt-br".
        if (Table.TryGetByTwoChars(lower, out var code) || Table.TryGetByThreeChars(lower, out code) || CLanguageCodesOld.TryGetCode(lower, out code))
            return code;

        EngineLog.Write(LogType.Error, $"Language code enum not found for languageCode:{languageCode}");
        return Empty;
    }

    public static bool IsEmpty(ELanguageCode code) => code == Empty;

    public static string GetRawStringTwoChar(ELanguageCode languageCode) => DataOf(languageCode, "Two").TwoCharName;

    public static string GetRawStringThreeChar(ELanguageCode languageCode) => DataOf(languageCode, "Three").ThreeCharName;

    /// <summary>
    /// A language without a row throws in DataOf before Format is called.
    /// </summary>
    public static string GetString(ELanguageCode languageCode, ILanguageCodeFormatter formatter) => formatter.GetStandard() switch
    {
        ELanguageIsoStandard.TwoLetters_ISO6391 => formatter.Format(GetRawStringTwoChar(languageCode)),
        ELanguageIsoStandard.ThreeLetters_ISO6392 => formatter.Format(GetRawStringThreeChar(languageCode)),
        _ => throw new ArgumentException("Unknown lenght"),
    };

    private static CLanguageCode DataOf(ELanguageCode code, string length) => Table.TryGetData(code, out var data)
        ? data
        : throw new ArgumentException($"{length} characters long language code enum not found for languageCode:{code}");

    private static CCodeTable<ELanguageCode, CLanguageCode> Build()
    {
        var table = new CCodeTable<ELanguageCode, CLanguageCode>("language", (code, two, three) => new CLanguageCode(code, two, three));
        foreach (var row in Rows.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries))
        {
            // The row pt_br-_ shows why the first name is used in two ways: Enum.Parse needs the
            // underscore of Pt_Br, whereas the stored name gets a hyphen, pt-br. Ignoring case
            // lets ab match Ab.
            var names = row.Split('-');
            table.Add(Enum.Parse<ELanguageCode>(names[0], ignoreCase: true), names[0].Replace('_', '-'), names[1]);
        }
        table.Validate();
        return table;
    }
}

/// <summary>Codes that are no longer official but still in use.</summary>
public static class CLanguageCodesOld
{
    private static readonly List<CLanguageCode> oldLanguageCodes = [new(ELanguageCode.Ja, "jp", "")];

    public static bool TryGetCode(string languageCodeToLower, out ELanguageCode languageCode)
    {
        // The comparison is exact, so the text must already be in small letters, as GetCode passes
        // it. The length test keeps an entry without three letters from matching an empty text.
        var found = oldLanguageCodes.Find(old => old.TwoCharName == languageCodeToLower || (old.ThreeCharName.Length > 0 && old.ThreeCharName == languageCodeToLower));
        // The record is a reference type, so no match gives null and the out value falls back to
        // None.
        languageCode = found?.Code ?? ELanguageCode.None;
        return found != null;
    }
}
