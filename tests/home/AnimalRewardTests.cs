using System.Reflection;

namespace Tests.Home;

public class AnimalRewardTests
{
    /// <summary>Takes every decoration, and writes down for which habitat.</summary>
    public class Backend : Neutral.StandIn
    {
        public List<string?> Decorated { get; } = [];

        protected override object? Invoke(MethodInfo? method, object?[]? arguments)
        {
            // The third argument is the habitat's id, which is what the test compares.
            if (method!.Name == nameof(IAnimalSanctuaryNetworkService.ConfirmPurchaseDeco))
                Decorated.Add((string?)arguments![2]);
            var sanctuary = new AnimalSanctuaryModel { id = "refuge", habitats = new() { ["home"] = new() { id = "home", habitatType = "panda" } } };
            ((Action<AnimalSanctuaryNetworkResponse?, bool>)arguments![^1]!)(new AnimalSanctuaryNetworkResponse { sanctuary = sanctuary }, true);
            return null;
        }
    }

    [Fact]
    public void ADecorationThatIsWonBeforeTheSanctuaryIsKnownArrivesLater()
    {
        var network = DispatchProxy.Create<IAnimalSanctuaryNetworkService, Backend>();
        var storage = new AnimalSanctuaryDeviceStorageService(Neutral.Of<IOwnPrefsService>());
        var sanctuary = new AnimalSanctuaryDataService(Neutral.Of<IAnimalSanctuaryCfgDbWrapper>(), Neutral.Of<IRewardVisualCfg>(), Neutral.Of<IPlayerData>(),
            network, storage, Neutral.Of<IIslandManager>(), Neutral.Of<ITimeUtils>());
        var answers = new List<bool>();

        sanctuary.PostDecoEarned("panda,slot2,dragon,rare,35", null, "", "slot2", "dragon", (_, success) => answers.Add(success));
        Assert.Equal([false], answers);
        Assert.True(storage.HasPendingDecos());

        for (var visit = 0; visit < 2; visit++)
            sanctuary.LoadAnimalSanctuary(null, "", null);
        // The reward names the type "panda", but the purchase must carry the id "home" of that
        // habitat. Two loads with one entry show that it is not sent twice.
        Assert.Equal(["home"], ((Backend)network).Decorated);
        Assert.False(storage.HasPendingDecos());
    }
}
