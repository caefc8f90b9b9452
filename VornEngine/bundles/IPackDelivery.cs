using System.Collections;
using Engine;

namespace VornEngine;

/// <summary>A store that brings bundles by itself, each in a pack of the same name.</summary>
public interface IPackDelivery
{
    /// <summary>It is on this machine in the version of this record.</summary>
    bool IsDownloaded(CAssetBundleBase bundle);

    /// <summary>Begins to bring a pack. Throws when the store cannot be asked.</summary>
    IPackRequest Retrieve(CAssetBundleBase bundle);

    /// <summary>Lets the store ask the player whether what waits for Wi-Fi may come over mobile data.</summary>
    IEnumerator ConfirmMobileData(Action<bool> onAnswer);

    /// <summary>Opens the bundle in a pack that has come; null when the store has it no more.</summary>
    BundleOpening? Open(CAssetBundleBase bundle);
}

/// <summary>A pack on its way.</summary>
public interface IPackRequest
{
    EPackStatus Status { get; }
    EPadError Error { get; }

    /// <summary>From 0 to 1.</summary>
    float Progress { get; }

    /// <summary>It ends with <see cref="EPadError.Canceled"/> unless it is done.</summary>
    void Cancel();
}

public enum EPackStatus
{
    Coming,
    /// <summary>Until the player allows mobile data.</summary>
    WaitingForWifi,
    /// <summary>It is here, or the error says why not.</summary>
    Done,
}
