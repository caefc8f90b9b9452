namespace Engine;

/// <summary>Binds the services of one object and all below it, such as a fighter's.</summary>
public class ObjectContext : Context
{
    internal Container? OuterContainer { get; set; }

    public override void Run() => Run(OuterContainer, Transform, [Object]);
}
