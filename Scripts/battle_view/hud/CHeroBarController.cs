using Engine;

namespace Client;

/// <summary>Has a bar for every fighter.</summary>
public sealed class CHeroBarController : Component
{
    private CHud hud = null!;

    private void Ctor(CHud hud) => this.hud = hud;

    public void Init(int poolSize)
    {
    }

    /// <summary>None where there are no bars.</summary>
    public CHeroBar? GetHeroBar(bool boss) => boss ? hud.BossBar : null;
}
