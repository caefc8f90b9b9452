using System.Numerics;
using Engine;

namespace Client;

/// <summary>What one place of the formation gives.</summary>
public sealed class CHudRoleDescription : Component
{
    private const float HeightOfFrame = 58;
    private const float HeightOfLine = 17;

    /// <summary>For the place on which the hero stands.</summary>
    [Authored] private Color ownerColor;

    /// <summary>For those that he could take.</summary>
    [Authored] private Color otherColor;

    [Authored] private Image headerImage = null!;
    [Authored] private Image pointImage = null!;
    [Authored] private Label headerText = null!;
    [Authored] private Label text = null!;

    private CQrTranslation translation = null!;
    private int lines;

    /// <summary>Where it belongs on the screen. Others may be in its way.</summary>
    public Vector3 Place { get; private set; }

    /// <summary>In units of the canvas. The layout knows it only after it has been shown.</summary>
    public float Height => HeightOfFrame + HeightOfLine * lines;

    public EPositionBonus Bonus { get; private set; }
    public bool IsActive => Object.ActiveSelf;

    public void Setup(EPositionBonus bonus)
    {
        Bonus = bonus;
        Listen(translation.OnLanguageChanged, RefreshTexts);
        RefreshTexts(translation);
        Hide();
    }

    public void Show(Vector3 screenPosition, bool isCurrent)
    {
        headerImage.Color = pointImage.Color = isCurrent ? ownerColor : otherColor;
        Transform.Position = Place = screenPosition;
        Object.SetActive(true);
    }

    public void Hide() => Object.SetActive(false);

    private void Ctor(CQrTranslation translation) => this.translation = translation;

    private void RefreshTexts(CQrTranslation _)
    {
        headerText.Text = translation.GetText(Bonus == EPositionBonus.Middle ? "Back" : Bonus.ToString());
        string[] bonuses = [.. CPositionBonusTexts.Get(Bonus, translation)];
        (lines, text.Text) = (bonuses.Length, string.Join('\n', bonuses));
    }
}
