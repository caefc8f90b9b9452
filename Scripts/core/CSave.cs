using System.Text;
using Engine;
using Newtonsoft.Json;
using VornEngine;

namespace Client;

/// <summary>
/// One object in an enciphered file of the player. Failures are logged, and the caller goes on with its defaults. A damaged
/// file is kept under another name.
/// </summary>
public sealed class CSave<T>(string fileName, CCipherKeyMaterial keys) where T : class
{
    // A type named in the file is never made: whoever can write the file must not choose what the game creates.
    private readonly JsonSerializerSettings settings = new() { TypeNameHandling = TypeNameHandling.None };

    /// <summary>The file is there and not empty. What is in it may still be damaged.</summary>
    public bool Exists => IsValid();

    private string filePath => Path.Combine(Folders.Data, fileName);

    /// <summary>The old file stays until the new one is complete.</summary>
    public void Save(T data) => Guard(() =>
    {
        if (Encrypt(JsonConvert.SerializeObject(data, settings)) is { } text)
            SafeFile.Write(filePath, Encoding.UTF8.GetBytes(text));
    });

    public T? Load()
    {
        T? data = null;
        Guard(() =>
        {
            var text = File.ReadAllText(filePath);
            data = Load(text);
            if (data == null && IsValid(text))
                SafeFile.SetAside(filePath, "it cannot be deciphered");
        });
        return data;
    }

    public T? Load(string? encryptedData)
    {
        T? data = null;
        if (IsValid(encryptedData))
            Guard(() => data = JsonConvert.DeserializeObject<T>(Decrypt(encryptedData!), settings));
        return data;
    }

    public void Delete() => Guard(() =>
    {
        if (File.Exists(filePath))
            File.Delete(filePath);
    });

    public bool IsValid()
    {
        var isValid = false;
        Guard(() => isValid = new FileInfo(filePath) is { Exists: true, Length: > 0 });
        return isValid;
    }

    public bool IsValid(string? encryptedData) => !string.IsNullOrEmpty(encryptedData);

    private static void Guard(Action work)
    {
        try
        {
            work();
        }
        catch (Exception fault)         // no fault of a file may stop the game
        {
            CDebug.LogError(fault);
        }
    }

    private string? Encrypt(string jsonData) => CSaveEncryptor.Encrypt(jsonData + keys.R1, keys.SaveKey) is { } text ? text + keys.R4 : null;

    /// <summary>The marks at the ends are cut off by their length and not compared.</summary>
    private string Decrypt(string encryptedData)
    {
        var text = CSaveDecryptor.Decrypt(encryptedData[..^keys.R4.Length], keys.SaveKey) ?? throw new InvalidDataException($"{fileName} cannot be deciphered");
        return text[..^keys.R1.Length];
    }
}
