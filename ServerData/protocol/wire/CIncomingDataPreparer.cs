using System.Text;
using VornEngine;

namespace ServerData;

/// <summary>Makes messages of frames that have arrived whole.</summary>
/// <param name="maxTextLength">In bytes. A compressed payload may not unfold to more.</param>
public sealed class CIncomingDataPreparer(ICrypt pCryptProvider, int maxTextLength = CSettings.MAX_MESSAGE_LENGTH)
{
    private static readonly UTF8Encoding StrictUtf8 = new(false, throwOnInvalidBytes: true);

    /// <summary>The state tells only whether there is a message. What the server thinks of its request stands in the message.</summary>
    /// <exception cref="InvalidDataException">The compressed payload is damaged or too long.</exception>
    /// <exception cref="DecoderFallbackException">The payload is no text.</exception>
    public SHitWrapper DecodeIncomingHit(CInPacket pInPacket, bool pCrypt)
    {
        var payload = pInPacket.GetPayload();
        if (pInPacket.IsCompressed)
            payload = CZip.Unzip(payload.Array!, payload.Offset, payload.Count, maxTextLength);

        var text = StrictUtf8.GetString(payload);
        if (pCrypt)
        {
            text = Decrypt(text);
            if (text.Length == 0)
                return new SHitWrapper(EErrorState.InvalidCrypting, playerGuid: "", logError: true);
        }

        var hit = CIncomingDataPreparerConfig.GetIncomingEmptyHit(pInPacket.HitId);
        if (hit == null)
            return new SHitWrapper(EErrorState.BadGameVersion);

        try
        {
            CHitSerializer.Populate(text, hit);
            hit.HitId = pInPacket.HitId;        // the text could name another one
            hit.OnDeserialize(text);
        }
        catch (Exception fault)
        {
            CDebug.LogError(fault);
            return new SHitWrapper(hit, EErrorState.InternalHitError);
        }
        return new SHitWrapper(hit);
    }

    /// <summary>Empty after a failure. The text itself stays out of the log, where it could give a token away.</summary>
    private string Decrypt(string text)
    {
        try
        {
            return pCryptProvider.GetDecrypted(text);
        }
        catch (Exception fault)
        {
            CDebug.LogError(fault);
            return "";
        }
    }
}
