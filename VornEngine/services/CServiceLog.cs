using System.Text;
using Engine;

namespace VornEngine;

/// <summary>
/// Notes what is meant for a service outside of this machine: a line for each record, in a file in the player's folder. The oldest
/// half goes when it gets too long. Any thread may write, and nobody waits for the disk.
/// </summary>
public sealed class CServiceLog(string fileName)
{
    public const int MaxLength = 1_000_000;

    private readonly string path = Path.Combine(Folders.Data, fileName);
    private readonly Lock locker = new();
    private StringBuilder waiting = new();
    private Task writing = Task.CompletedTask;

    public void Write(string line)
    {
        lock (locker)
        {
            waiting.Append(line.ReplaceLineEndings("\\n")).Append('\n');
            if (writing.IsCompleted)
                writing = Task.Run(WriteWaiting);
        }
    }

    /// <summary>Waits until everything is in the file.</summary>
    public void Flush()
    {
        Task last;
        lock (locker)
            last = writing;
        last.Wait();
    }

    private void WriteWaiting()
    {
        while (TakeWaiting() is { Length: > 0 } text)
        {
            try
            {
                Directory.CreateDirectory(Path.GetDirectoryName(path)!);
                File.AppendAllText(path, text);
                if (new FileInfo(path).Length > MaxLength)
                    DropOldHalf();
            }
            catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
            {
                // The records are worth less than the game, and a note about it could come back here.
            }
        }
    }

    private string TakeWaiting()
    {
        lock (locker)
        {
            var text = waiting.ToString();
            waiting = new StringBuilder();
            if (text.Length == 0)
                writing = Task.CompletedTask;
            return text;
        }
    }

    private void DropOldHalf()
    {
        var text = File.ReadAllBytes(path);
        SafeFile.Write(path, text.AsSpan(Array.IndexOf(text, (byte)'\n', text.Length - MaxLength / 2) + 1));
    }
}
