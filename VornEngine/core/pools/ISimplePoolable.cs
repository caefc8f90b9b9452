namespace VornEngine;

/// <summary>A row of a list that decides itself how it appears and goes.</summary>
public interface ISimplePoolable
{
    void Enable();

    /// <param name="onComplete">To be called exactly once, at once or after an animation: the row may be reused from then on.</param>
    void Disable(Action onComplete);
}

/// <summary>A row that wants to be set up once.</summary>
public interface ISimplePoolInitable
{
    void PoolInit();
}
