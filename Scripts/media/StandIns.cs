using Engine;

namespace Client;

// What the player asks of the sound, before it is there. Whoever brings the class deletes it here.

public class CAudioController : Component
{
    public virtual void PlayClip(EAudioClipId id)
    {
    }

    public void PlayClickButton()
    {
    }

    public void PlayClip(CAudioClipConfig config)
    {
    }

    public void LoadAudios(HashSet<CAudioClipConfig> clips, bool isBattle)
    {
    }
}
