using System.Text;
using VornEngine;

namespace ServerData;

/// <summary>Puts messages into frames.</summary>
public sealed class COutgoingDataPreparer(ICrypt pCryptProvider)
{
    /// <summary>After anything but <see cref="EErrorState.Ok"/> the packet is empty, and nothing may be sent.</summary>
    public EErrorState PrepareOutgoingData(CHitBase pHit, COutPacket pOutPacket, bool pDoCrypt, bool pForceNoZip = false)
    {
        var text = CHitSerializer.Serialize(pHit);
        if (pDoCrypt)
        {
            try
            {
                text = pCryptProvider.GetCrypted(text);
            }
            catch (Exception fault)
            {
                CDebug.LogError(fault);
                return EErrorState.InvalidCrypting;     // in the clear the message could show a sign-in to everybody
            }
        }

        var bytes = Encoding.UTF8.GetBytes(text);
        var isZipped = bytes.Length > CSettings.MIN_SIZE_TO_USE_ZIP && !pForceNoZip;
        if (isZipped)
            bytes = CZip.Zip(bytes);

        if (bytes.Length > CSettings.MAX_MESSAGE_LENGTH - CPacketBase.PREFIX_BYTES_LENGHT)
            return EErrorState.TooLongData;

        pOutPacket.WriteToOutPacket(bytes, isZipped, pHit.HitId);
        return EErrorState.Ok;
    }
}
