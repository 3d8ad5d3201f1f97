namespace Halcyra.Networking;

/// <summary>Whether the network can be reached, and in which way best.</summary>
public interface INetworkStatusDetector
{
    NetworkMode CurrentMode { get; }

    NetworkStatus CurrentStatus { get; }

    /// <summary>A handler that comes while the detector runs is called at once.</summary>
    event EventHandler<NetworkStatus> CurrentStatusChanged;

    /// <summary>Each request tells how it went.</summary>
    void NotifyRequestResult(IWebRequest request, ObservedWebRequestResult result);

    /// <summary>Somebody needs the network, which may be back already.</summary>
    void LookNow();
}

public interface IEnableable
{
    bool Enabled { set; }
}

public enum NetworkStatus
{
    Uncertain,
    Online,
    Offline,
}

[Flags]
public enum NetworkMode
{
    Default = 0,
    ForceIPv4 = 1,
    ForceHttp = 2,
    ForceIPv4AndHttp = 3,
}
