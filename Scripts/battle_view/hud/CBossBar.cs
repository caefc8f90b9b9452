using Engine;

namespace Client;

/// <summary>The large bar of the boss, with its name.</summary>
public sealed class CBossBar : CHeroBar
{
    [Authored] private Label bossNameText = null!;

    private CQrTranslation translation = null!;

    public void Init(CQrTranslation translation)
    {
        this.translation = translation;
        SetVisible(false);
    }

    public override void SetAgent(CGameAgent? agent)
    {
        base.SetAgent(agent);
        translation.OnLanguageChanged.RemoveListener(OnLanguageChanged);
        if (agent == null)
            return;

        SetHeroName();
        translation.OnLanguageChanged.AddListener(OnLanguageChanged);
    }

    public void SetHeroName() => bossNameText.Text = Agent!.DataController.Hero.FullName;

    private void OnLanguageChanged(CQrTranslation _) => SetHeroName();
}
