/*
 * Gives clips something to move and to call, and parses their XML, failing the test on any fault.
 */
namespace Engine.Tests;

/// <summary>Has a property that clips move and methods that they call.</summary>
internal sealed class Puppet : Component
{
    public readonly List<string> Calls = [];

    public float Height { get; set; }

    public static AnimationClip Clip(string name, string xml)
    {
        var faults = new ContentFaults();
        var clip = AnimationClip.Parse(ContentElement.Parse(xml, name, faults)!.Value);
        Assert.False(faults.Any, faults.ToString());
        clip.Name = name;
        return clip;
    }

    public void OnBeat(int number) => Calls.Add($"beat {number}");

    /// <summary>
    /// Private, yet clips reach it, since they call methods by name.
    /// </summary>
    private void OnFirst() => Calls.Add("first");
}
