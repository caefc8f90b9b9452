using Engine;
using ServerData;

namespace Client;

/// <summary>Changes the language while everything is open.</summary>
public sealed class CGalleryLanguages : Component
{
    private CQrTranslation translation = null!;

    /// <summary>Texts that are put together from others follow by themselves; whoever shows them has to listen.</summary>
    [Authored] private Label reward = null!;
    [Authored] private Label skill = null!;

    private void SpeakEnglish() => translation.SetLanguage(ELanguage.En);

    private void SpeakCzech() => translation.SetLanguage(ELanguage.Cs);

    /// <summary>No texts are in Japanese yet: they come in English, in the font of that language.</summary>
    private void SpeakJapanese() => translation.SetLanguage(ELanguage.Jp);

    private void Show(CQrTranslation trans)
    {
        reward.Text = trans.GetDailyRewardSubtitle(7, EHeroRarity.Legendary, EHeroRole.Support);
        skill.Text = trans.GetText("Skill.Description.Cast.Allies", trans.GetText(
            "Skill.Description.Buff.Turns", "25% ", Client.CBuffConfig.GetBuffName(EBuffId.IncreaseAtk, trans), "", Client.CBuffConfig.GetBuffIcon(EBuffId.IncreaseAtk), 3));
    }

    private void Ctor(CQrTranslation translation)
    {
        this.translation = translation;
        Listen(translation.OnLanguageChanged, Show);
        Show(translation);
    }
}
