using Brontal;
using Brontal.Ads;
using Tests.UserInterface;

namespace Tests.Sdk;

public sealed class FilmTests
{
    [Fact]
    public void A_film_that_pays_covers_the_game_until_its_end()
    {
        using var stage = new Stage();
        var setUp = BrontalPlatform.Instance.StartRoutine(SdkPackages.SetUp());
        stage.StepUntil(() => !setUp.IsRunning);
        var api = AdsPackage.AdsApi!;
        var (free, heard) = (new Placement("free_coins"), new List<string>());
        api.Init();
        stage.StepUntil(api.IsInitialized);
        var films = api.Rewarded;
        films.OnLoaded = () => heard.Add("loaded");
        films.OnShownWithInfo = info => heard.Add($"shown {info.Network}");
        films.OnRewardGiven = _ => heard.Add("rewarded");
        films.OnFinished = () => heard.Add("finished");
        films.Load();
        stage.StepUntil(() => films.IsAvailable(free));

        films.Show(free);
        stage.Step(8 * 60);
        stage.AssertMapIsCovered();
        Assert.Equal(["loaded", "shown house"], heard);
        stage.StepUntil(() => !films.IsShowing());

        Assert.Equal(["loaded", "shown house", "rewarded", "finished"], heard);
        stage.AssertMapIsFree("a film");
    }
}
