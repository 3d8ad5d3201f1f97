namespace LorvaneGame.ROW;

/// <summary>What the player has agreed to: as the backend knows it, and what it has still to be told.</summary>
public interface IROWPlayerData
{
    /// <summary>Posts a decision that the backend doesn't know yet; once it does, the decision counts as settled and the record is saved.</summary>
    void ProcessPendingROWConsent(IROWNetworkLayer network, Action? saveCallback);
}
