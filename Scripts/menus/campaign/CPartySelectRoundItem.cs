/*
 * One tab in the row of rounds. The switcher gives it an index and whether it is seen, and when
 * the toggle goes on the tab asks the switcher for that round's enemies.
 */
using Engine;

namespace Client;

/// <summary>The tab of a round.</summary>
public sealed class CPartySelectRoundItem : Component
{
    private CQrTranslation translation = null!;
    private CPartySelectRoundSwitcher roundSwitcher = null!;

    [Authored] private Toggle button = null!;
    [Authored] private Label textRound = null!;

    public int Index { get; private set; }

    public void Init(CPartySelectRoundSwitcher roundSwitcher, bool isActive, int index)
    {
        (this.roundSwitcher, Index) = (roundSwitcher, index);
        Object.SetActive(isActive);
        SetTranslationText(translation);
    }

    public void EnableButton() => button.IsOn = true;

    /// <summary>
    /// The index counts from zero and the text from one, so index 0 reads as round 1.
    /// </summary>
    private void SetTranslationText(CQrTranslation translation) => textRound.Text = translation.GetText("PartySelect.Round", Index + 1);

    private void RefreshRoundData(bool isOn)
    {
        // The toggle reports going off as well, and that must not change the enemies shown.
        if (isOn)
            roundSwitcher.ShowEnemiesData(Index);
    }

    private void Ctor(CQrTranslation translation)
    {
        this.translation = translation;
        Listen(translation.OnLanguageChanged, SetTranslationText);
        Listen(button.Changed, RefreshRoundData);
    }
}
