namespace Server;

/// <summary>The limits and amounts of friends, from the game's own tables.</summary>
internal sealed record FriendRules(int UnlockLevel, int MostFriends, int MostInvitesOver, long CoolDown, int CoinsPerHelp, int MostHelps)
{
    public static Lazy<FriendRules> From(string? tables) => new(() =>
    {
        var friends = ConfigurationFiles.ReadTable(tables, "friendCenterFeatureConfig");
        var coins = ConfigurationFiles.ReadTable(tables, "friendCenterCoinShareFeatureConfig")["coinShareConfigs"]![0]!;
        return new FriendRules((int)friends["levelToUnlock"]!, (int)friends["maxFriends"]!, (int)friends["maxInvitesSentOverLimit"]!,
            (long)TimeSpan.FromMinutes((int)coins["cooldownInMinutes"]!).TotalMilliseconds, (int)coins["coinsPerRequest"]!, (int)coins["numHelpsPerRequest"]!);
    });
}
