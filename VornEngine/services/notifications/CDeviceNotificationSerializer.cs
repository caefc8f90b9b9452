/*
 * Stores notifications as UTF-8 JSON in one file and reads them back, by way of private records
 * that fix the file's layout. Both directions catch and log exceptions, so a caller sees a failed
 * read as null and a failed write not at all.
 */
using System.Text;
using Engine;
using Newtonsoft.Json;

namespace VornEngine;

/// <summary>Keeps notifications in a file. They are worth less than the game: without the file there are none, and it goes on.</summary>
public sealed class CDeviceNotificationSerializer
{
    public const string FileName = "notifications_data.txt";

    public string FilePath { get; } = Path.Combine(Folders.Data, FileName);

    public void Serialize(CDetailedNotificationDataDevice[]? data)
    {
        // Null leaves the file as it is, while an empty array overwrites it with an empty list.
        if (data == null)
            return;

        try
        {
            var notifications = Array.ConvertAll(data, one => new CSerializedNotification(one.Id, one.Title, one.Body, one.SmallIconName, one.LargeIconName, one.TriggerEpochTime));
            SafeFile.Write(FilePath, Encoding.UTF8.GetBytes(JsonConvert.SerializeObject(new CSerializedData(notifications))));
        }
        catch (Exception fault)
        {
            CDebug.LogError(fault);
        }
    }

    /// <returns>Null when there are none.</returns>
    public CDetailedNotificationDataDevice[]? Deserialize()
    {
        try
        {
            if (SafeFile.Read(FilePath) is not { } file || JsonConvert.DeserializeObject<CSerializedData>(Encoding.UTF8.GetString(file)) is not { } data)
                return null;

            // The exception for a missing list is caught below, so such a file also ends as null,
            // with an error in the log.
            return Array.ConvertAll(
                data.notifications ?? throw new JsonException($"{FilePath} has no {nameof(data.notifications)}"),
                one => new CDetailedNotificationDataDevice(one.Id, one.Title, one.Body, one.SmallIconName, one.LargeIconName, one.TriggerEpochTime));
        }
        catch (Exception fault)
        {
            CDebug.LogError(fault);
            return null;
        }
    }

    // The names are those of the file.
    private sealed record CSerializedData(CSerializedNotification[]? notifications);

    /// <summary>
    /// Renaming a member changes its key in the file: files written earlier would then give 0 or
    /// null for it.
    /// </summary>
    private sealed record CSerializedNotification(int Id, string? Title, string? Body, string? SmallIconName, string? LargeIconName, long TriggerEpochTime);
}
