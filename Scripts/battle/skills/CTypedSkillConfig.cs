namespace Client;

/// <typeparam name="T">The rules that belong to this kind of skill.</typeparam>
public abstract class CTypedSkillConfig<T> : CSkillConfig where T : ServerData.CSkillConfig
{
    /// <summary>None when the rules know the skill as one of another kind.</summary>
    public T? TypedServerConfig => ServerDataConfig as T;
}
