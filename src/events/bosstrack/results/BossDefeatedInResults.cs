/// <summary>Who has won against a boss reads it once more, in large letters.</summary>
public class BossDefeatedInResults : ResultsPart
{
    public GameObject? vidoruvurevDefeatedBanner;
    public Label? vidoruvurevDefeatedBannerText;

    public override void Open() => Reset();

    public override void Finish()
    {
        // Finish leaves the banner as Open hid it unless the last game was won and belonged to
        // this event.
        if (!Results.wonLastGame || Results.gameType != LorvaneActiveGameInfo.LorvaneGameType.Vidoruvurev)
            return;
        var track = Services.Of<IVidoruvurevEventDataProvider>();
        // A finished track counts as a boss win without a look at the level's type. Otherwise the
        // previous level index decides, and a type that is neither Boss nor MiniBoss gives null,
        // which keeps the banner hidden.
        var text = (track.HasCompletedAllLevels() ? VidoruvurevLevelType.Boss : track.GetLevelTypeAtLevelIndex(track.GetPreviousLevelIndex())) switch
        {
            VidoruvurevLevelType.Boss => "vidoruvurev_results_boss_defeated",
            VidoruvurevLevelType.MiniBoss => "vidoruvurev_results_miniboss_defeated",
            _ => null,
        };
        if (text == null)
            return;
        vidoruvurevDefeatedBannerText!.Text = Text.Inst.TranslateIfContains(text);
        vidoruvurevDefeatedBanner!.SetActive(true);
    }

    public override void Reset() => vidoruvurevDefeatedBanner!.SetActive(false);
}
