namespace Engine;

/// <summary>A component, asset or nested value that can tell what is wrong with itself. It is asked once its file has set everything.</summary>
public interface IContentCheck
{
    /// <summary>One sentence for each fault; the file and line are added.</summary>
    IEnumerable<string> FindFaults();
}
