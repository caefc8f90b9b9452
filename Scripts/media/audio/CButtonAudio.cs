/*
 * Plays a sound through CAudioController when the button or toggle is clicked. Ctor hooks both to
 * OnClick, which picks the usual click or the custom one.
 */
using Engine;

namespace Client;

/// <summary>Lets its button or toggle be heard.</summary>
public sealed class CButtonAudio : Component
{
    [Authored] private Button? button;

    /// <summary>None for the usual click.</summary>
    [Authored] private EAudioClipId customClickAudio;

    private CAudioController audioController = null!;

    /// <summary>
    /// An authored button wins over the one on the object.
    /// </summary>
    private void Ctor(CAudioController audioController)
    {
        this.audioController = audioController;
        (button ??= Object.Get<Button>())?.Click.Add(OnClick);
        Object.Get<Toggle>()?.Click.Add(OnClick);
    }

    private void OnClick()
    {
        if (customClickAudio == EAudioClipId.None)
            audioController.PlayClickButton();
        else
            audioController.PlayClip(customClickAudio);
    }
}
