/// <summary>What the server says of the player's streak.</summary>
public partial class LoginStreakModel : ZOZMetaDataModel
{
    /// <summary>The day of the streak whose reward is to be collected.</summary>
    public int bonusDay;

    /// <summary>The day that was collected last. The streak is broken unless the new day comes after it.</summary>
    public int lastBonusDay;

    /// <summary>In seconds since 1970.</summary>
    public long nextCollectTime;
    public int recordStreak;

    /// <summary>What the screen shows, in its order, and at the end the next milestone. A single one was collected already.</summary>
    public LoginStreakDay[]? bonusDays;
    public string? rewardTypeGiven;

    /// <summary>Names coins where the player's record has changed, otherwise the inventory has.</summary>
    public string? rewardGiven;
    public string? error;
}

[Serializable]
public class LoginStreakDay
{
    public int day;
    public string rewardId = "";

    /// <summary>Its reward is a chest.</summary>
    public bool isMilestone;
}
