using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>The picture by which players see each other in the league.</summary>
public sealed class CAvatarConfig : CConfig<EAvatarId>
{
    [Authored] private Sprite avatarSprite = null!;

    public Sprite AvatarSprite => avatarSprite;
}

public sealed class CAvatarConfigManager : CConfigManager<EAvatarId, CAvatarConfig>
{
    /// <summary>Other players may have avatars that this version does not know; they get the usual one.</summary>
    public CAvatarConfig? GetValidAvatarConfig(EAvatarId avatarId) => GetConfig(ConfigsDictionary.ContainsKey(avatarId) ? avatarId : EAvatarId.Default);
}
