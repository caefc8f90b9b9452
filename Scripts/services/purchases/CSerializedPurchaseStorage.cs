using System.Text;
using Engine;
using Newtonsoft.Json;
using VornEngine;

namespace Client;

/// <summary>
/// Remembers across a restart what was bought last. Without it the game still gets its purchases, so no error here stops anything.
/// </summary>
public sealed class CSerializedPurchaseStorage<T>(CCipherKeyMaterial keys) where T : class, IProjectSpecificProductInfo
{
    public const string SerializedPurchasesFilename = "Purchase.bin";

    private const int LongestFile = 4096;

    private readonly CStringEncryptor encryptor = new(keys);

    public static string FullFilePath => Path.Combine(Folders.Data, SerializedPurchasesFilename);

    public bool PurchaseExists() => File.Exists(FullFilePath);

    public void SavePurchase(CSerializedPurchase<T> purchase)
    {
        if (!Try(() => SafeFile.Write(FullFilePath, Encoding.UTF8.GetBytes(encryptor.Crypt(JsonConvert.SerializeObject(purchase))))))
            DeletePurchase();
    }

    /// <summary>None when there is none, or none that can be read.</summary>
    public CSerializedPurchase<T>? GetExistingPurchase()
    {
        CSerializedPurchase<T>? purchase = null;
        Try(() =>
        {
            if (new FileInfo(FullFilePath) is { Exists: true, Length: <= LongestFile })
                purchase = JsonConvert.DeserializeObject<CSerializedPurchase<T>>(encryptor.Decrypt(File.ReadAllText(FullFilePath)));
        });
        return purchase?.IsValid() == true ? purchase : null;
    }

    public void DeletePurchase() => Try(() => File.Delete(FullFilePath));

    private static bool Try(Action action)
    {
        try
        {
            action();
            return true;
        }
        catch (Exception fault)
        {
            EngineLog.Write(LogType.Error, $"Purchasing - {fault}");
            return false;
        }
    }
}
