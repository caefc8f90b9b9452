/*
 * Queues what befalls a fighter as short texts and hands them to the display one at a time. The
 * adders end in the queue, and TryShowNext takes from it once the delay of the previous text has
 * run out: at once when a text is added, or later from Update. Setup supplies the display; before
 * it and after Reset, new texts are dropped.
 */
using Engine;

namespace Client;

/// <summary>Tells above a fighter what happens to it, one text after the other, so that they do not lie on each other.</summary>
public sealed class CAgentFloatingTextController
{
    private const string GoodIcon = "<sprite=\"MarkerGoodIcon\" index=0>";
    private const string BadIcon = "<sprite=\"MarkerBadIcon\" index=0>";
    private const string NeutralIcon = "<sprite=\"MarkerNeutralIcon\" index=0>";

    /// <summary>Seconds from one text to the next.</summary>
    private const float TextDelay = 0.32f;

    private readonly Queue<CText> textQueue = new();

    private CQrTranslation translation = null!;
    private CGameAgent owner = null!;

    /// <summary>None where nobody watches.</summary>
    private IFloatingTexts? floatingTexts;

    private float showTextDelay;

    private readonly record struct CText(EFloatingText TextType, string Text, Sprite? Icon);

    private void Ctor(CQrTranslation translation, CGameAgent owner)
    {
        this.translation = translation;
        this.owner = owner;
    }

    public void Setup(IFloatingTexts floatingTexts) => this.floatingTexts = floatingTexts;

    public void Reset()
    {
        floatingTexts = null;
        // Left here, waiting texts would come up ahead of the first one of the next fight.
        textQueue.Clear();
        showTextDelay = 0;
    }

    public void AddText(EFloatingText textType, string text, Sprite? icon)
    {
        if (floatingTexts == null)
            return;

        textQueue.Enqueue(new CText(textType, text, icon));
        TryShowNext();
    }

    public void AddLocalizedText(EFloatingText textType, string localizationKey, Sprite? icon)
    {
        if (floatingTexts != null)
            AddText(textType, translation.GetText(localizationKey), icon);
    }

    /// <summary>Damage or healing, with a word before it where there is something to say about it.</summary>
    public void AddText(EFloatingText textType, float value, bool isCritical)
    {
        // Halves go to the even number: 0.5 gives 0 and shows nothing, 0.6 gives 1, and 2.5 gives
        // 2.
        var number = MathF.Round(value);
        if (number < 1 || floatingTexts == null)
            return;

        var text = CDescriptionNumbers.General(number);
        switch (textType)
        {
            case EFloatingText.Healing:
                AddText(textType, text, null);
                break;
            case EFloatingText.BadAffinity:
                AddRated(isCritical ? EFloatingText.BadCritical : textType, BadIcon, "Gameplay.Affinity.Bad", isCritical, text);
                break;
            case EFloatingText.GoodAffinity:
                AddRated(isCritical ? EFloatingText.GoodCritical : textType, GoodIcon, "Gameplay.Affinity.Good", isCritical, text);
                break;
            default:
                if (isCritical)
                    AddLocalizedText(EFloatingText.NeutralCritical, "Gameplay.Critical", null);
                AddText(isCritical ? EFloatingText.NeutralCritical : textType, $"{NeutralIcon} {text}", null);
                break;
        }
    }

    public void Update(float deltaTime)
    {
        // Once the delay is spent the queue is empty, since the call that used it up has already
        // taken the next text.
        if (showTextDelay <= 0)
            return;

        showTextDelay -= deltaTime;
        TryShowNext();
    }

    /// <summary>
    /// Queues two texts, the rating and then the number. A critical hit adds its word to the first
    /// and takes no third place in the queue.
    /// </summary>
    private void AddRated(EFloatingText textType, string icon, string affinityKey, bool isCritical, string number)
    {
        var rating = $"{icon} {translation.GetText(affinityKey)}";
        AddText(textType, isCritical ? $"{rating} {translation.GetText("Gameplay.Critical")}" : rating, null);
        AddText(textType, number, null);
    }

    private void TryShowNext()
    {
        if (showTextDelay > 0 || !textQueue.TryDequeue(out var text))
            return;

        showTextDelay = TextDelay;
        // The position is read now, so a text that waited appears where the fighter has moved to
        // meanwhile.
        floatingTexts!.AddText(text.TextType, text.Text, owner.Transform.Position, text.Icon);
    }
}
