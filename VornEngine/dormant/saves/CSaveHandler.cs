using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;
using Engine;
using Newtonsoft.Json;

namespace VornEngine;

/// <summary>
/// Keeps one object a file, enciphered. A file begins with random bytes, its own length, a version and the start value of the
/// cipher, so that damage is noticed before anything is read. Nothing here throws: the result tells what happened.
/// </summary>
public class CSaveHandler(CCipherKeyMaterial keys)
{
    private const string SaveFilePath = "GameSave";

    private const int GarbageSize = 12;
    private const int SaveIndexFileLength = 12;
    private const int SaveIndexVersion = 16;
    private const int SaveIndexIVLength = 20;
    private const int SaveIndexIV = 24;

    private static readonly CSeededRandom random = new();

    /// <summary>Files of another version are not loaded, unless the caller allows it.</summary>
    public virtual int GetVersion() => 0;

    public virtual string GetDirectoryPath() => Path.Combine(Folders.Data, SaveFilePath);

    public string GetFilePath(string fileName) => Path.Combine(GetDirectoryPath(), fileName);

    public SSaveHandlerInfo Save<T>(T data, string fileName) => Guard(() =>
    {
        var file = Pack(Encrypt(JsonConvert.SerializeObject(data), GetPassword()));
        if (!IsEnoughSpace(GetDirectoryPath(), file.Length))
            return new SSaveHandlerInfo(ESaveHandlerResult.NotEnoughSpace);

        SafeFile.Write(GetFilePath(fileName), file);
        return new SSaveHandlerInfo(ESaveHandlerResult.NoProblemDetected);
    });

    /// <param name="result">A new object when nothing could be loaded.</param>
    public SSaveHandlerInfo Load<T>(string fileName, out T result, bool checkVersion = true) where T : new()
    {
        var loaded = new T();
        var info = Load(fileName, out var rawJson, checkVersion);
        if (info.Result == ESaveHandlerResult.NoProblemDetected)
        {
            info = Guard(() =>
            {
                if (JsonConvert.DeserializeObject<T>(rawJson) is not { } read)
                    return new SSaveHandlerInfo(ESaveHandlerResult.FileCorrupted, info.Version);

                loaded = read;
                return info;
            });
        }

        result = loaded;
        return info;
    }

    /// <summary>Loads the text of the object, by default of any version.</summary>
    public SSaveHandlerInfo Load(string fileName, out string rawJson, bool checkVersion = false)
    {
        var text = "";
        var info = Guard(() =>
        {
            if (SafeFile.Read(GetFilePath(fileName)) is not { } file)
                return new SSaveHandlerInfo(ESaveHandlerResult.FileDoesNotExist);

            if (file.Length < SaveIndexIVLength || ReadInt(file, SaveIndexFileLength) != file.Length)
                return new SSaveHandlerInfo(ESaveHandlerResult.FileCorrupted);

            var version = ReadInt(file, SaveIndexVersion);
            if (checkVersion && version != GetVersion())
                return new SSaveHandlerInfo(ESaveHandlerResult.FileCorrupted);

            text = Decrypt(Unpack(file), GetPassword());
            return new SSaveHandlerInfo(ESaveHandlerResult.NoProblemDetected, version);
        });
        rawJson = text;
        return info;
    }

    public SSaveHandlerInfo Delete(string fileName) => Guard(() =>
    {
        var path = GetFilePath(fileName);
        if (!File.Exists(path))
            return new SSaveHandlerInfo(ESaveHandlerResult.FileDoesNotExist);

        File.Delete(path);
        return new SSaveHandlerInfo(ESaveHandlerResult.NoProblemDetected);
    });

    /// <summary>Whole megabytes are compared, and one must be left over.</summary>
    public static bool IsEnoughSpace(string filePath, long bytes) => CMath.CeilToInt(bytes / 1_000_000.0) < Folders.FreeMegabytes(filePath);

    private static SSaveHandlerInfo Guard(Func<SSaveHandlerInfo> work)
    {
        try
        {
            return work();
        }
        catch (Exception fault)
        {
            EngineLog.Write(fault);
            return new SSaveHandlerInfo(ESaveHandlerResult.UnknownProblem);
        }
    }

    private static SEncryptedTextAES Encrypt(string plainText, string password)
    {
        using var cipher = Aes.Create();
        cipher.Key = ConvertToKeyBytes(cipher, password);
        var encrypted = cipher.EncryptCbc(Encoding.UTF8.GetBytes(plainText), cipher.IV);    // a new start value each time
        return new SEncryptedTextAES(Convert.ToBase64String(cipher.IV), Convert.ToBase64String(encrypted));
    }

    private static string Decrypt(SEncryptedTextAES text, string password)
    {
        using var cipher = Aes.Create();
        cipher.Key = ConvertToKeyBytes(cipher, password);
        return Encoding.UTF8.GetString(cipher.DecryptCbc(Convert.FromBase64String(text.EncryptedText), Convert.FromBase64String(text.IV)));
    }

    /// <summary>As many bytes as the key needs; the rest of a short password is zero.</summary>
    private static byte[] ConvertToKeyBytes(Aes algorithm, string password)
    {
        var bytes = Encoding.UTF8.GetBytes(password);
        Array.Resize(ref bytes, algorithm.KeySize / 8);
        return bytes;
    }

    private static int ReadInt(byte[] file, int index) => BinaryPrimitives.ReadInt32LittleEndian(file.AsSpan(index));

    private static void WriteInt(byte[] file, int index, int value) => BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(index), value);

    private static SEncryptedTextAES Unpack(byte[] file)
    {
        var length = ReadInt(file, SaveIndexIVLength);
        return new SEncryptedTextAES(
            Encoding.UTF8.GetString(file.AsSpan(SaveIndexIV, length)),
            Encoding.UTF8.GetString(file.AsSpan(SaveIndexIV + length)));
    }

    private byte[] Pack(SEncryptedTextAES text)
    {
        var file = new byte[SaveIndexIV + text.IV.Length + text.EncryptedText.Length];
        random.NextBytes(file.AsSpan(0, GarbageSize));
        WriteInt(file, SaveIndexFileLength, file.Length);
        WriteInt(file, SaveIndexVersion, GetVersion());
        WriteInt(file, SaveIndexIVLength, text.IV.Length);
        Encoding.UTF8.GetBytes(text.IV + text.EncryptedText, file.AsSpan(SaveIndexIV));
        return file;
    }

    /// <summary>Every character of the installation's secret once, in another order.</summary>
    private string GetPassword()
    {
        const int Step = 17;        // shares no factor with the number of characters

        var characters = keys.PasswordCharacters;
        return string.Create(characters.Length, characters, static (password, characters) =>
        {
            for (var i = 0; i < password.Length; i++)
                password[i] = characters[(i * Step + 5) % characters.Length];
        });
    }

    /// <summary>Both as Base64.</summary>
    private readonly record struct SEncryptedTextAES(string IV, string EncryptedText);
}
