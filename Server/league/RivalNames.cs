/*
 * Joins a beginning and an end, both drawn from the caller's generator, so the same seed gives the
 * same names.
 */
using VornEngine;

namespace Server;

/// <summary>Names for opponents whom the server plays.</summary>
internal static class RivalNames
{
    private static readonly string[] Beginnings =
    [
        "Ald", "Bram", "Cor", "Dra", "El", "Fen", "Gal", "Hal", "Ist", "Jor", "Kel", "Lor", "Mar", "Nim", "Ost", "Per", "Quen", "Rav", "Syl", "Tam",
        "Ulv", "Vel", "Wren", "Yor", "Zan",
    ];

    private static readonly string[] Ends =
    [
        "a", "adan", "ael", "bert", "dis", "drin", "eth", "fira", "gar", "ia", "ian", "ick", "indra", "is", "ith", "lan", "mir", "na", "or", "ric",
        "rosa", "thar", "una", "wen", "win",
    ];

    /// <summary>
    /// The league draws its rivals again from a stored seed, so changing the lists or the draws
    /// renames them in a running league.
    /// </summary>
    public static string Draw(CSeededRandom random) =>
        Beginnings[random.Next(0, Beginnings.Length)] + Ends[random.Next(0, Ends.Length)];
}
