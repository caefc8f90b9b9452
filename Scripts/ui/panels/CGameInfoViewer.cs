/*
 * Writes one line with the build, server type, platform mark and user id. OnStart runs a coroutine
 * that writes it at once, waits frame by frame for the user id, then writes it again and lays it
 * out.
 */
using System.Collections;
using System.Globalization;
using Engine;
using VornEngine;

namespace Client;

/// <summary>A line for support: which build this is, and whose.</summary>
public sealed class CGameInfoViewer : Component
{
    private CPlayer player = null!;

    [Authored] private HorizontalLayout horizontalLayoutGroup = null!;
    [Authored] private Label infoText = null!;

    private static string PlatformMark => CPlatform.Platform switch
    {
        EPlatform.Android => "-a",
        EPlatform.IOs => "-i",
        EPlatform.Standalone => "-s",
        _ => "",
    };

    protected override void OnStart() => Run(ShowInfo());

    private IEnumerator ShowInfo()
    {
        ShowText();
        // The account is only known once the game is connected.
        while (player.BaseInfo.UserId == null)
            yield return null;

        ShowText();
        // The layout group is on for one frame only, enough to arrange the new text, and rests
        // afterwards.
        horizontalLayoutGroup.Enabled = true;
        yield return null;
        horizontalLayoutGroup.Enabled = false;
    }

    private void ShowText()
    {
        var version = CConfigVersion.Instance;
        // Missing configs leave their places empty instead of failing, so the line can be written
        // early.
        infoText.Text = string.Create(
            CultureInfo.InvariantCulture,
            $"{version?.BundleVersion} - {CConfigServer.Instance?.serverType} - ({version?.Version} {PlatformMark}) - {player.BaseInfo.LastKnownUserUid}");
    }

    private void Ctor(CPlayer player) => this.player = player;
}
