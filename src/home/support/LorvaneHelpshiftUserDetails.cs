public interface ILorvaneHelpshiftUser
{
    Dictionary<string, string> GetUserData();
}

/// <summary>Who the player is to the customer support. The token comes from the backend with the player's record.</summary>
public sealed class LorvaneHelpshiftUserDetails(IPlayerData playerData) : ILorvaneHelpshiftUser
{
    public Dictionary<string, string> GetUserData() => new()
    {
        ["userId"] = playerData.userId ?? "",
        ["userName"] = playerData.playerName ?? "",
        ["userAuthToken"] = playerData.helpshiftToken ?? "",
    };
}
