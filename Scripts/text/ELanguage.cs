/*
 * Names the game's languages; SetLanguage passes a member's name on as text, so renaming one
 * matters.
 */
namespace Client;

public enum ELanguage
{
    /// <summary>Not chosen yet.</summary>
    None = 0,
    En = 1,
    Cs = 2,
    Es = 3,
    De = 4,
    Fr = 5,
    It = 6,
    Pt = 7,
    Ru = 8,
    Ko = 9,
    Jp = 10,
    Zh = 11,
    Pl = 12,
}
