namespace VornEngine;

/// <summary>What a notification tells. A device that has no icons leaves them out.</summary>
public interface INotificationData
{
    int Id { get; }
    string? Title { get; }
    string? Body { get; }
    string? SmallIconName { get; }
    string? LargeIconName { get; }
}
