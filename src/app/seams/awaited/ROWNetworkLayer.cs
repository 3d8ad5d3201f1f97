namespace LorvaneGame.ROW;

/// <summary>Until posting is built a consent stays pending, which loses nothing.</summary>
[NotBuilt]
public class ROWNetworkLayer : IROWNetworkLayer
{
    public static IROWNetworkLayer ROWNetworkInstance { get; } = new ROWNetworkLayer();

    public void ProcessROWPostRequest(PendingROWConsent pendingConsent, Action<Result>? handler)
    {
    }
}
