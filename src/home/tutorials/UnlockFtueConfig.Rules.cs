public partial class UnlockFtueConfig
{
    public int GetClubsUnlockLevel => defaultClubsUnlockLevel;
    public int GetQuestsUnlockLevel => defaultQuestsUnlockLevel;
    public int GetLBUnlockLevel => defaultLBUnlockLevel;
    public int GetFriendCenterUnlockLevel => defaultFriendCenterUnlockLevel;
    public int GetStarBonusUnlockLevel => defaultStarBonusUnlockLevel;

    public bool ShouldShowFtueForType(FtueType type) => false;

    public bool ShouldShowFtueForTrackOneAndBeyond(FtueType type) => false;

    public FtueType CheckAndGetUnlockSequenceType(int prevUnlockedLevel) => default!;
}
