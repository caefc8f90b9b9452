namespace ContentBuilder;

/// <summary>A sine that turns a pointer by the same angle again and again, which is much faster than asking for each sine.</summary>
internal struct Rotor(float phase)
{
    private float x = MathF.Cos(2 * MathF.PI * phase), y = MathF.Sin(2 * MathF.PI * phase);
    private float turnX, turnY, turnStep = -1;

    /// <param name="loss">What is left of it for the next sample.</param>
    public float Next(float step, float loss = 1)
    {
        if (step != turnStep)
        {
            turnStep = step;
            (turnX, turnY) = (loss * MathF.Cos(2 * MathF.PI * step), loss * MathF.Sin(2 * MathF.PI * step));
        }
        var sample = y;
        (x, y) = (x * turnX - y * turnY, x * turnY + y * turnX);
        return sample;
    }
}
