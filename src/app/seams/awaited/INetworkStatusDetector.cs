/// <summary>Works out from the outcome of requests whether the network is there.</summary>
public interface INetworkStatusDetector
{
    NetworkMode CurrentMode { get; }

    NetworkStatus CurrentStatus { get; }

    event EventHandler<NetworkStatus>? CurrentStatusChanged;
}
