/*
 * Plays rewarded films, interstitials, banners and an offer wall from load to end, and checks what
 * the game hears and what analytics reports. Each test opens a FilmStage, hooks its listeners into
 * the shared list heard, and moves time by stepping the map, where 60 steps are one second.
 * FilmNetwork.Trouble is static and can be switched midway, which then touches only what the
 * network does from that moment. Two tests replace the backend by one with its own ad settings and
 * answer for a network that is not installed.
 */
using Brontal.Ads;

namespace Tests.Sdk;

public sealed class FilmTests : IDisposable
{
    private static readonly Placement Free = new("free_coins");

    private readonly BackendFixture backend = new(Path.Combine(Resources.Folder, "backend"));
    private readonly List<string> heard = [];

    public void Dispose() => backend.Dispose();

    [Fact]
    public void A_film_that_pays_covers_the_game_until_its_end_and_each_step_is_reported()
    {
        using var stage = new FilmStage(backend, backend.NewFolder());
        var films = Listen(stage.Api.Rewarded);
        films.Load();
        stage.Map.StepUntil(() => films.IsAvailable(Free));

        films.Show(Free);
        // After eight seconds the film still runs, and the reward must not have been given yet.
        stage.Map.Step(8 * 60);
        stage.Map.AssertMapIsCovered();
        Assert.Equal(["loaded", "will show house", "shown house_rewarded"], heard);
        stage.Map.StepUntil(() => !films.IsShowing());

        // A second film is loaded by now, as the reports below show, but loaded is heard only
        // once: the game is told of the load that it asked for, not of those that follow by
        // themselves.
        Assert.Equal(["loaded", "will show house", "shown house_rewarded", "coins 1", "finished"], heard);
        stage.Map.AssertMapIsFree("a film");
        // Reports from before the show are skipped. The last two belong to the next film, which is
        // requested without a call from the game.
        Assert.Equal(
            ["display_requested", "will_display", "displayed", "rewarded", "dismissed", "load_requested", "loaded"],
            stage.Reported.Where(static step => step.Values.GetValueOrDefault("ad_type") as string == "rewarded")
                .Select(static step => step.Name["sys.ad_".Length..])
                .SkipWhile(static name => name != "display_requested"));
        var (shown, dismissed) = (stage.ValuesOf("sys.ad_displayed"), stage.ValuesOf("sys.ad_dismissed"));
        Assert.Equal(("free_coins", "house", "NONE"), (dismissed["display_placement"], dismissed["ad_network"], dismissed["reason"]));
        // The shared id ties the end of a film to its beginning.
        Assert.Equal(shown["display_funnel_id"], dismissed["display_funnel_id"]);
    }

    /// <summary>
    /// A film that cannot be shown fails within a second. One whose end gets lost must be given up
    /// within 18 seconds, and then it finishes without paying coins.
    /// </summary>
    [Theory]
    [InlineData(FilmTrouble.FailsToShow, 1, "failed NO_FILL")]
    [InlineData(FilmTrouble.LosesEnd, 18, "shown house_rewarded, finished")]
    public void However_a_film_ends_the_game_hears_of_it_once_and_gets_another(FilmTrouble trouble, int seconds, string expected)
    {
        using var stage = new FilmStage(backend, backend.NewFolder());
        var films = Listen(stage.Api.Rewarded);
        stage.Map.StepUntil(() => films.IsAvailable(Free));
        // Set only after a film is ready, so the trouble hits the show and not the load.
        FilmNetwork.Trouble = trouble;
        films.Show(Free);
        stage.Map.Step(seconds * 60);
        FilmNetwork.Trouble = FilmTrouble.None;
        // Another minute gives a second, wrong report time to appear and the next film time to
        // load.
        stage.Map.Step(60 * 60);

        Assert.Equal($"will show house, {expected}", string.Join(", ", heard));
        Assert.True(films.IsAvailable(Free));
        stage.Map.AssertMapIsFree(trouble.ToString());
    }

    [Fact]
    public void A_network_without_films_is_asked_again_ever_more_rarely()
    {
        using var stage = new FilmStage(backend, backend.NewFolder());
        var films = stage.Api.Rewarded;
        stage.Map.StepUntil(() => films.IsAvailable(Free));
        films.Show(Free);
        // The film on screen is not affected; the load that follows it is the first to find
        // nothing.
        FilmNetwork.Trouble = FilmTrouble.NoFilm;
        stage.Map.Step(9 * 60);
        stage.Map.StepUntil(() => !films.IsShowing());
        // Only requests made after the film are to be counted, and a minute may hold four of them.
        stage.Reported.Clear();
        stage.Map.Step(60 * 60);
        Assert.Equal(4, stage.Reported.Count(static step => step.Name == "sys.ad_load_requested"));

        FilmNetwork.Trouble = FilmTrouble.None;
        // The network has films again, but nobody has asked it since, so none is ready yet.
        Assert.False(films.IsAvailable(Free));
        films.Load();
        stage.Map.Step(65 * 60);
        Assert.True(films.IsAvailable(Free));
    }

    [Fact]
    public void A_film_between_games_can_be_closed_and_comes_once_in_ten_minutes()
    {
        using var stage = new FilmStage(backend, backend.NewFolder());
        var films = Listen(stage.Api.Interstitial);
        stage.Map.StepUntil(() => films.IsAvailable(Free));
        films.Show(Free);
        stage.Map.Step(2 * 60);
        // At two seconds a click on this spot must do nothing; the same click at four seconds
        // closes the film.
        stage.Map.Click(new Vector2(54, 668));
        Assert.True(films.IsShowing());
        stage.Map.Step(2 * 60);
        stage.Map.Click(new Vector2(54, 668));
        Assert.False(films.IsShowing());
        Assert.Equal(["will show house", "shown house_interstitial", "finished"], heard);
        stage.Map.AssertMapIsFree("a closed film");

        stage.Map.Step(2 * 60);
        // The cap belongs to the placement: free_coins is refused, while elsewhere can show the
        // film that is already loaded.
        Assert.False(films.IsAvailable(Free));
        films.Show(Free);
        Assert.Equal("failed CAPPING_RULE", heard[^1]);
        Assert.True(films.IsAvailable(new Placement("elsewhere")));
    }

    [Fact]
    public void A_banner_stays_until_it_is_hidden_or_a_film_comes()
    {
        using var stage = new FilmStage(backend, backend.NewFolder());
        var banner = stage.Api.Banner;
        banner.OnLoaded = data => heard.Add($"loaded {data.AdUnitId}");
        banner.OnShown = () => heard.Add("shown");
        // Ends and failures both add their bare reason to the list, so only the order below tells
        // them apart.
        banner.OnFinished = heard.Add;
        banner.OnShowFailed = heard.Add;
        // Nothing is loaded yet, so this must fail with NO_AD_READY instead of waiting for the
        // load.
        banner.Show(Free, 0, 0);
        banner.Load();
        stage.Map.Step(2);
        banner.Show(Free, 480, 0);
        stage.Map.Step(2);
        Assert.True(banner.IsShowing());
        banner.Hide();
        Assert.Equal(60f, (float)stage.ValuesOf("sys.ad_dismissed")["fps_avg"]!, 0.1f);
        banner.LoadAndShow(Free, 480, 0);
        stage.Map.Step(4);
        // The film drives the banner away, and the banner's end names that as its reason.
        stage.Api.Rewarded.Show(Free);

        Assert.Equal(
            ["NO_AD_READY", "loaded house_banner", "shown", "NONE", "loaded house_banner", "shown", "OTHER_AD_TYPE_WILL_BE_DISPLAYED"], heard);
    }

    /// <summary>The other networks are not configured here; this is how one of them would answer.</summary>
    [Fact]
    public void Where_the_mediator_has_nothing_the_bidding_network_steps_in()
    {
        // Declared before the stage, and so disposed after it: the stage needs its backend to the
        // last.
        using var other = Configure("""
            "AdsConfig-android": { "vormund_enabled": true, "vormund_auth_token": "token", "vormund_signature_secret": "secret" },
            "AdsDemand-android": {
              "general_config": { "enabled": true, "apiKey": "key", "publisherKey": "publisher" },
              "adtype_config type_rewarded": [
                { "providerType": "MAX", "enabled": true, "adUnits": [ { "adUnitId": "unit", "bundleId": "" } ] }, { "providerType": "NIMBUS", "enabled": true } ] }
            """);
        // The folder is kept in a variable because the files written there are searched at the
        // end.
        var folder = backend.NewFolder();
        using var stage = new FilmStage(other, folder, FilmTrouble.NoFilm, static () =>
            new OtherNetwork("com.brontal.ads.networks.nimbus.NimbusMediator", "com.brontal.ads.NimbusBridge").Answer("Rewarded", "initNimbus", "loadRewardedNimbus", "isRewardedAvailableNimbus", "showRewardedNimbus"));
        var films = Listen(stage.Api.Rewarded);
        stage.Map.StepUntil(() => films.IsAvailable(Free));
        films.Show(Free);
        stage.Map.Step(1);

        Assert.Equal(["will show amazon", "shown ", "finished"], heard);
        var competition = stage.ValuesOf("sys.ad_competition");
        Assert.Equal(
            ("nimbus", "rtb_enabled", 0.0025), (competition["mediator_won"], competition["engine_status"], competition["impression_revenue_nimbus"]));
        // The signature secret comes with the remote settings and must not end up in a JSON file
        // on the device. The text searched for is the beginning of its key.
        foreach (var file in Directory.GetFiles(folder, "*.json", SearchOption.AllDirectories))
            Assert.DoesNotContain("vormund_signature", File.ReadAllText(file));
    }

    [Fact]
    public void The_offer_wall_starts_before_all_others_and_knows_what_the_player_allows()
    {
        using var other = Configure("""
            "AdsDemand-android": {
              "general_config provider_TAPJOY": { "enabled": true, "apiKey": "key" },
              "adtype_config type_offerwall": [ { "providerType": "TAPJOY", "enabled": true, "placementId": "wall", "contentCardTag": "tag" } ] }
            """);
        OtherNetwork? network = null;
        // The callback runs inside the stage's constructor, so network is set by the time it is
        // read below.
        using var stage = new FilmStage(other, backend.NewFolder(), FilmTrouble.None, () => network =
            new OtherNetwork("com.brontal.ads.networks.tapjoy.TapjoyMediator", "com.brontal.ads.TapjoyBridge")
                .Answer("OfferWall", "initTapjoy", "loadOfferWall", "isOfferwallAvailable", "showOfferWall", "setDataSharingConsentStatusTapjoy"));
        var wall = Listen(stage.Api.OfferWall);
        stage.Map.StepUntil(() => wall.IsAvailable(Free));
        wall.Show(Free);

        Assert.Equal(["will show tapjoy", "shown ", "finished"], heard);
        // Consent has to reach the network before it is initialized, and only then may the wall be
        // loaded.
        Assert.Equal(["setDataSharingConsentStatusTapjoy 1YN-", "initTapjoy key", "loadOfferWall wall"], network!.Calls.Take(3));
        Assert.Equal("tag", stage.ValuesOf("sys.ad_displayed")["tapjoy_tag"]);
        Assert.False(stage.Api.Rewarded.IsAvailable(Free));
    }

    /// <summary>
    /// The text goes inside an object, so it consists of members without outer braces. The file
    /// lies in a folder named sdk, while the fixture gets the folder above it. The caller disposes
    /// the result.
    /// </summary>
    private BackendFixture Configure(string types)
    {
        var settings = Directory.CreateDirectory(Path.Combine(backend.NewFolder(), "sdk"));
        File.WriteAllText(Path.Combine(settings.FullName, "ads.json"), $$"""{ "types": { {{types}} } }""");
        return new BackendFixture(settings.Parent!.FullName);
    }

    /// <summary>
    /// The handlers are assigned, not added, so a second call would replace the first. Only
    /// rewarded films have a handler for coins; the others pass through without it.
    /// </summary>
    private IFullScreenAds Listen(IFullScreenAds films)
    {
        films.OnLoaded = () => heard.Add("loaded");
        films.OnWillShow = (network, _) => heard.Add($"will show {network}");
        films.OnShownWithInfo = data => heard.Add($"shown {data.AdUnitId}");
        films.OnShowFailed = reason => heard.Add($"failed {reason}");
        films.OnFinished = () => heard.Add("finished");
        if (films is IRewardedAds rewarded)
            rewarded.OnReward = (currency, amount) => heard.Add($"{currency} {amount}");
        return films;
    }
}
