namespace Client;

/// <summary>One step of a turn. Whatever shall keep the turn waiting is such a step in the round's queue.</summary>
public interface IRoundElement
{
    /// <summary>Called every frame until it returns true, which means that the step is done.</summary>
    bool DoUpdate();
}
