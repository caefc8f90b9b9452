namespace Client;

// What the player asks of the battle, before it is there. Whoever brings the class deletes it here.

/// <summary>What the next fight is.</summary>
public sealed class CFightInfo
{
    public CFightInfo(CQrTranslation translation, CPlayer player, CSettings settings)
    {
    }
}
