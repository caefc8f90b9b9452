namespace ServerData;

/// <summary>Five dungeons that give ingots.</summary>
public sealed class CItemDungeonsConfig
{
}
