using Engine;
using ServerData;

namespace Client;

/// <summary>What a hero is good at in a party.</summary>
public sealed class CHeroRole(CHeroRoleConfig config, CQrTranslation translation)
{
    public EHeroRole Id => config.Id;
    public Sprite Icon => config.Icon;
    public string RoleName => translation.GetHeroRoleName(config.Id);
}
