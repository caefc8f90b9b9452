namespace Engine;

/// <summary>Makes the objects of a <see cref="Factory{T}"/> where the container alone cannot, for example by choosing among classes.</summary>
public interface IMaker<out T>
{
    T Make();
}

/// <inheritdoc cref="IMaker{T}"/>
public interface IMaker<in TArg, out T>
{
    T Make(TArg argument);
}

/// <inheritdoc cref="IMaker{T}"/>
public interface IMaker<in TArg1, in TArg2, out T>
{
    T Make(TArg1 first, TArg2 second);
}

/// <inheritdoc cref="IMaker{T}"/>
public interface IMaker<in TArg1, in TArg2, in TArg3, out T>
{
    T Make(TArg1 first, TArg2 second, TArg3 third);
}
