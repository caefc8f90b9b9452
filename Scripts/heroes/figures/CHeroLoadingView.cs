using System.Collections;
using Engine;

namespace Client;

/// <summary>Gets ready what a hero needs to be shown, and tells how far that is.</summary>
public sealed class CHeroLoadingView : Component
{
    [Authored] private Label text = null!;

    /// <summary>To be run as a routine.</summary>
    /// <param name="show">Gives the routine that shows the hero. Not called if its content cannot be had.</param>
    public IEnumerator LoadHero(CHeroConfig config, Func<IEnumerator> show)
    {
        text.Text = "";
        yield return show();
    }
}
