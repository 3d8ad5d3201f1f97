using static EventConfigFilter;

/// <summary>Fetches the pictures of all events before anybody wants to see them.</summary>
public interface IEventHubImageDownloader
{
    void TryToDownloadAllEventImages();

    List<string> GetSuccessfulDownloads();

    List<string> GetFailedDownloads();

    List<string> GetInProgressDownloads();
}

public sealed class EventHubImageDownloader(IEventHubFeatureConfig config, IEndOfWorldConfigWrapper endOfWorldConfig, IPlayerInfoUtil playerInfo)
    : IEventHubImageDownloader
{
    private readonly List<string> _successfulDownloads = [];
    private readonly List<string> _failedDownloads = [];
    private readonly List<string> _inProgressDownloads = [];

    public void TryToDownloadAllEventImages()
    {
        if (!config.IsEnabled())
            return;
        string[] images =
        [
            .. config.GetEventQuestConfigs(OnlyNonIntroEvents).Select(static quest => quest.ProgressImageUrl),
            .. config.GetPickYourEventConfigs(OnlyNonIntroEvents).Select(static one => one.InvitationImageUrl),
            .. config.GetRankedEventQuestConfigs().SelectMany(static quest => new[] { quest.ProgressImageUrl, quest.QualifierImageUrl }),
            .. config.GetRankedEventOptInConfigs().Select(static one => one.InvitationImageUrl),
            .. config.GetSequentialEventOptInConfigs(OnlyNonIntroEvents).SelectMany(static one =>
                new[] { one.FirstHalfChallengeImageUrl, one.SecondHalfChallengeImageUrl, one.FinalChallengeImageUrl, one.IconImageUrl }),
            .. config.HasCardBackSelectorConfig() ? [config.GetCardBackSelectorConfig()!.ImageUrl] : Array.Empty<string>(),
            .. (playerInfo.IsCloseToEndOfWorld() ? endOfWorldConfig.GetLeaderboardConfigs() ?? [] : []).SelectMany(static board =>
                new[] { board.EventCardUrl, board.TeaserEventCardUrl, board.TeaserDipsUrl, board.LeaderboardBackgroundUrl, board.LeaderboardForegroundUrl }),
            .. config.GetBingoEventOptInConfigs().SelectMany(BingoImages), .. config.GetBingoV2EventOptInConfigs().SelectMany(BingoImages),
            .. config.GetDozodUVezEventOptInConfigs().Select(static one => one.BackgroundImageUrl),
            .. config.GetPowerStreakEventOptInConfigs(OnlyNonIntroEvents).SelectMany(static one =>
                new[] { one.BackgroundImageUrl, one.StreakBackgroundImageUrl, one.IconImageUrl }),
        ];
        Array.ForEach(images, TryToDownload);
    }

    public List<string> GetSuccessfulDownloads() => _successfulDownloads;

    public List<string> GetFailedDownloads() => _failedDownloads;

    public List<string> GetInProgressDownloads() => _inProgressDownloads;

    private static string[] BingoImages(IBaseBingoEventHubConfig bingo) => [bingo.ProgressBackgroundImageUrl, bingo.IconImageUrl, bingo.StampImageUrl];

    /// <summary>Pictures are told apart by their file's name. One that failed is tried again.</summary>
    private void TryToDownload(string url)
    {
        var name = url[(url.LastIndexOf('/') + 1)..];
        if (name == "" || _inProgressDownloads.Contains(name) || _successfulDownloads.Contains(name))
            return;
        _inProgressDownloads.Add(name);
        UrlToUIImage.PreCacheImage(url, Services.Of<INetConfigMgr>().GetConfiguration<VexoApplicationConfigNetConfig>().ImageCacheExpirationDays,
            () => Done(_successfulDownloads, _failedDownloads), () => Done(_failedDownloads, _successfulDownloads), "events_hub");

        void Done(List<string> to, List<string> from)
        {
            _inProgressDownloads.Remove(name);
            from.Remove(name);
            if (!to.Contains(name))
                to.Add(name);
        }
    }
}
