namespace ServerData;

/// <summary>Changes the strength of the hit that it acts on.</summary>
public sealed class CAmplificationModificationEffect(float amplificationCoef) : CSkillModificationEffect
{
    /// <summary>Takes the place of the skill's own coefficient.</summary>
    public float AmplificationCoef { get; } = amplificationCoef;
}
