using ExCardType = CardGlobals.ExCardType;

/// <summary>The event's backs on its levels; elsewhere what the player chose for a while, or else the season's.</summary>
public sealed class CardBackManager(ICurrentLevelOverrideConfiguration currentLevelOverrideConfig, ICosmeticsSyncNamespace cosmeticsData, ILorvaneApp lorvane,
    IZuvsTreasureGameFactory zuvsTreasureGame)
    : ICardBackManager
{
    private const string DEFAULT_CARD_BACK_KEY = "default";
    private const string NoSeason = "none";

    private ExCardType seasonalEventCardBackType = ExCardType.SeasonalEvent;
    private ExCardType _currentCardBackTextureType;

    public string CurrentCardBackKey { get; private set; } = DEFAULT_CARD_BACK_KEY;

    public ExCardType GetCurrentCardBackTextureType() => currentLevelOverrideConfig.GameModeKey switch
    {
        GameModeKeys.SeasonalEvent => seasonalEventCardBackType,
        GameModeKeys.DadideZevuz => ExCardType.DadideZevuz,
        GameModeKeys.MokuBar => ExCardType.MokuBar,
        GameModeKeys.ClubSeasonalEvent => ExCardType.ClubSeasonalEvent,
        GameModeKeys.Vidoruvurev => ExCardType.Vidoruvurev,
        GameModeKeys.AnimalSanctuary => ExCardType.AnimalSanctuary,
        _ => cosmeticsData.HasTemporaryCardBackSet() ? cosmeticsData.TempSelectedCardBackType : _currentCardBackTextureType,
    };

    public void SetSeasonalEventCardBackType(ExCardType type) =>
        seasonalEventCardBackType = type == ExCardType.None ? ExCardType.SeasonalEvent : type;

    public void SetCardBackFromSeason(string season, bool save)
    {
        SaveCurrentCardBack(season, save);
        SetCardBackTexture(season);
    }

    public void OnSyncDataSyncComplete()
    {
        if (cosmeticsData.SelectedCardBackKey is { Length: > 0 } season)
            SetCardBackFromSeason(season, false);
        CheckToResetTemporaryCardBack();
    }

    public void CheckToResetTemporaryCardBack()
    {
        if (!cosmeticsData.HasTemporaryCardBackSet() || CurrentTime.Now() <= cosmeticsData.TempSelectedCardBackExpirationUtcTime)
            return;
        (cosmeticsData.TempSelectedCardBackType, cosmeticsData.TempSelectedCardBackExpirationAsString) = (ExCardType.Normal, "");
        cosmeticsData.FlushData();
    }

    private static ExCardType GetCardBackTypeFromSeason(string season) => season switch
    {
        "Christmas" => ExCardType.Xmas,
        "Thanksgiving" => ExCardType.Thanksgiving,
        "Patrick" => ExCardType.Patrick,
        "Valentine" => ExCardType.Valentine,
        _ => ExCardType.Normal,
    };

    private void SaveCurrentCardBack(string season, bool save)
    {
        CurrentCardBackKey = season == NoSeason ? DEFAULT_CARD_BACK_KEY : season;
        if (!save)
            return;
        cosmeticsData.SelectedCardBackKey = season;
        cosmeticsData.FlushData();
    }

    private void SetCardBackTexture(string season)
    {
        _currentCardBackTextureType = GetCardBackTypeFromSeason(season);
        lorvane.SetCardBacksOnCards();
        if (lorvane.IsAfterBarrier())
            zuvsTreasureGame.GetGameInstance()?.SetCardBacksOnCards();
    }
}
