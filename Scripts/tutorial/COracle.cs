using System.Collections;
using System.Numerics;
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>
/// Somebody speaks to the player: in a lesson until its step is done, or about a stage until the player clicks. First the
/// speaker fades in, then the words.
/// </summary>
public sealed class COracle : Component, INarrator, IInitializable
{
    /// <summary>The names are those of the portraits, and part of the text keys.</summary>
    public enum EPersona
    {
        None = 0,
        Aveline = 1,
        GrandSummoner = 2,
        GrandSummonerBeaten = 3,
        HornedDawnFanatic = 4,
        Zeno = 5,
        AvelineDemonic = 6,
        Natasrelith = 7,
    }

    /// <summary>Seconds of real time.</summary>
    private const float FadeInDelay = 0.2f;

    private const float PulsePause = 3;
    private const float PulseDuration = 0.2f;
    private const float PulseScale = 1.4f;

    /// <summary>In units of the canvas, from the edges to the words: where the speaker stands, and at the other side.</summary>
    private const float SpeakerWidth = 460, ScreenMargin = 36;

    /// <summary>Between the words and what they leave free; the arrow has its place there.</summary>
    private const float TargetMargin = 140;

    public readonly CEvent OnBeforeClosed = new(true, 0);

    /// <summary>The whole box. It can be interacted with as long as it is seen.</summary>
    [Authored] private CanvasGroup canvasGroup = null!;

    /// <summary>Title, text and hint.</summary>
    [Authored] private CanvasGroup words = null!;

    /// <summary>Portrait and shadow, drawn for the left side of the screen.</summary>
    [Authored] private Transform speaker = null!;

    /// <summary>Calms the lower part of the screen.</summary>
    [Authored] private Image shadowImage = null!;

    [Authored] private RectTransform textBackground = null!;
    [Authored] private Image personaImage = null!;
    [Authored] private Label titleText = null!;
    [Authored] private Label text = null!;

    /// <summary>Tells that a click leads on.</summary>
    [Authored] private Transform closeText = null!;

    /// <summary>Takes the clicks while a story is told.</summary>
    [Authored] private Image pane = null!;

    [Authored] private float fadeDuration = 0.3f;
    [Authored] private List<SStageStory> stageStories = [];

    private CAudioController audioController = null!;
    private CQrTranslation translation = null!;
    private CInputController inputController = null!;
    private Routine? fadeIn;
    private Sequence? closeTextSequence;
    private Rect? spared;

    public CEvent OnClosed { get; } = new(true, 0);

    /// <summary>From the call that shows it until it is hidden.</summary>
    public bool IsActive { get; private set; }

    /// <summary>Where the words tell that a click leads on, in pixels. They pulse to the left, so this is all that they ever take.</summary>
    public Rect HintArea
    {
        get
        {
            var area = ((RectTransform)closeText).WorldArea;
            var width = area.Width / closeText.LocalScale.X * PulseScale;
            return area with { X = area.X + area.Width - width, Width = width };
        }
    }

    public void Initialize()
    {
        text.Text = "";
        Hide();
    }

    /// <summary>Says the words of a lesson's step. Whoever runs the lesson hides them.</summary>
    public void Show(ETutorialTaskId taskId, EPersona persona) => Show(persona, translation.GetTutorialTask(taskId), isStory: false);

    /// <summary>Tells the story of a stage, if it has one for this moment. Meanwhile the player can do nothing but go on.</summary>
    public bool TryShow(ECampaignChapterId chapterId, int stageIndex, bool stageBegin)
    {
        var index = stageStories.FindIndex(story => story.Chapter == chapterId && story.StageIndex == stageIndex);
        if (index < 0 || stageStories[index].PlayOnStageBegin != stageBegin)
            return false;

        inputController.DisableAllActionsExcept();
        Show(stageStories[index].Persona, translation.GetStageStory(chapterId, stageIndex), isStory: true);
        return true;
    }

    public void Hide()
    {
        IsActive = false;
        Stop(fadeIn);
        Tweens.KillAll(canvasGroup);
        Tweens.KillAll(words);
        StopPulse();
        if (pane.Enabled)
            EndStory();
        if (canvasGroup.Interactable)
            audioController.PlayClip(EAudioClipId.Ui_Tutorial_Click);

        canvasGroup.SetEnableCanvas(false);
        KeepClearOf(null);
        OnBeforeClosed.Invoke();
        OnClosed.Invoke();
    }

    /// <summary>Speaker and words leave a part of the screen free. As long as there is one, the player goes on by clicking there.</summary>
    /// <param name="area">In pixels.</param>
    public void KeepClearOf(Rect? area)
    {
        if (spared == area)
            return;

        spared = area;
        closeText.Object.SetActive(area == null);
        shadowImage.Enabled = area == null;
        var isAtLeft = area is { } target && target.Center.X < Screen.Width / 2f;
        speaker.LocalScale = new Vector3(isAtLeft ? -1 : 1, 1, 1);
        PlaceWords(isAtLeft, area);
    }

    private void PlaceWords(bool isTargetAtLeft, Rect? area)
    {
        var margin = ScreenMargin;
        if (area is { } target)
        {
            var scale = textBackground.LossyScale.X;
            if (target.Y < textBackground.WorldArea.Top + TargetMargin * scale)
                margin = (isTargetAtLeft ? target.Right : Screen.Width - target.X) / scale + TargetMargin;
        }
        textBackground.OffsetMin = textBackground.OffsetMin with { X = isTargetAtLeft ? margin : SpeakerWidth };
        textBackground.OffsetMax = textBackground.OffsetMax with { X = -(isTargetAtLeft ? SpeakerWidth : margin) };
    }

    private void Ctor(CAudioController audioController, CQrTranslation translation, CInputController inputController)
    {
        this.audioController = audioController;
        this.translation = translation;
        this.inputController = inputController;
    }

    private void Show(EPersona persona, string speech, bool isStory)
    {
        IsActive = true;
        personaImage.Sprite = Content.Find<Sprite>($"Busts/{persona}");
        titleText.Text = translation.GetPersonaName(persona);
        text.Text = speech;
        canvasGroup.Alpha = words.Alpha = 0;
        pane.Enabled = isStory;
        Stop(fadeIn);
        fadeIn = Run(FadeIn(isStory));
        audioController.PlayClip(EAudioClipId.Ui_Tutorial_Popup);
    }

    private IEnumerator FadeIn(bool isStory)
    {
        yield return Wait.RealSeconds(FadeInDelay);
        canvasGroup.Interactable = canvasGroup.BlocksRaycasts = true;
        Tweens.Fade(canvasGroup, 1, fadeDuration).Unscaled().OnComplete(() =>
        {
            Tweens.Fade(words, 1, fadeDuration).Unscaled();
            if (isStory)
                LetStoryClose();
        });
        StartPulse();
    }

    private void LetStoryClose()
    {
        var click = inputController.InputActions.Player.Click;
        inputController.DisableAllActionsExcept(click);
        click.Performed.Add(CloseStory);
    }

    private void CloseStory(InputContext context) => Hide();

    private void EndStory()
    {
        pane.Enabled = false;
        inputController.InputActions.Player.Click.Performed.Remove(CloseStory);
        inputController.EnableAllActions();
    }

    private void StartPulse()
    {
        StopPulse();
        closeTextSequence = Tweens.Sequence()
            .AppendInterval(PulsePause)
            .Append(Tweens.Scale(closeText, new Vector3(PulseScale), PulseDuration).Loops(4, Loop.Yoyo));
        closeTextSequence.Unscaled().Loops(-1);
    }

    private void StopPulse()
    {
        closeTextSequence?.Kill();
        closeTextSequence = null;
        closeText.LocalScale = Vector3.One;
    }

    private struct SStageStory
    {
        [Authored] public ECampaignChapterId Chapter;
        [Authored] public int StageIndex;
        [Authored] public EPersona Persona;

        /// <summary>Otherwise it is told when the stage has been won.</summary>
        [Authored] public bool PlayOnStageBegin;
    }
}
