namespace Client;

/// <summary>
/// Passive skills answer what happens, and that can be what another one has just done. Two that hand the same sickness to and
/// fro would never come to an end, so a chain of answers breaks off at some length. Ordinary ones are far shorter.
/// </summary>
public sealed class CPassiveAnswers
{
    private const int LongestChain = 50;

    private int running;
    private int started;

    /// <summary>False when the chain is too long. Otherwise call <see cref="Finish"/> when the answer is given.</summary>
    public bool TryStart()
    {
        if (started == LongestChain)
            return false;

        running++;
        started++;
        return true;
    }

    public void Finish()
    {
        running--;
        if (running == 0)
            started = 0;
    }
}
