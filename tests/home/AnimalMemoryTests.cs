/*
 * Tests what is remembered as seen in the animal sanctuary. The badge test gives the service a
 * manager proxy that always answers with the same two habitats, visits them in turn and then asks
 * about both. The level test works on the storage object alone.
 */
using System.Reflection;

namespace Tests.Home;

/// <summary>What the game remembers of visits to the animals.</summary>
public class AnimalMemoryTests
{
    /// <summary>Knows one sanctuary, in which nobody is hungry.</summary>
    public class Manager : Neutral.StandIn
    {
        public AnimalSanctuaryModel Sanctuary { get; } = new()
        {
            habitats = new[] { "panda", "lion" }.ToDictionary(static type => type, static type => new AnimalSanctuaryHabitatModel
            {
                habitatType = type, animals = new() { [type] = new AnimalSanctuaryAnimalModel { id = type, habitatType = type, happiness = "happy" } },
            }),
        };

        protected override object? Invoke(MethodInfo? method, object?[]? arguments) =>
            method!.Name == nameof(IAnimalSanctuaryManager.GetSanctuary) ? Sanctuary : base.Invoke(method, arguments);
    }

    [Fact]
    public void WhoHasVisitedAllHabitatsFindsNothingNewInAnyOfThem()
    {
        var manager = DispatchProxy.Create<IAnimalSanctuaryManager, Manager>();
        var habitats = ((Manager)manager).Sanctuary.Habitats;
        var badges = new AnimalSanctuaryAnimalStateBadgeService(Neutral.Of<IOwnPrefsService>(), manager, Neutral.Of<ICustomLogger>());
        foreach (var habitat in habitats.Values)
        {
            // Asked before each visit is stored, so seeing the pandas must not count as having
            // seen the lion.
            Assert.True(badges.HasUnseenAnimalFeedingState(habitat.Animals));
            badges.SetAnimalStatesSeen(habitat.Animals);
        }
        // Runs after both visits, so storing the second habitat must not have wiped out the first.
        Assert.All(habitats.Values, habitat =>
            Assert.False(badges.HasUnseenAnimalFeedingState(habitat.Animals) || badges.HasUnseenAnimalHappinessState(habitat.Animals)));
    }

    [Fact]
    public void ALevelIsCelebratedInItsOwnHabitat()
    {
        var seen = new AnimalSanctuaryGeneralStorage { lastSeenHabitatLevel = 4 };
        // With no level stored for a habitat yet, the shared value 4 answers. Once habitats have
        // their own levels, an unknown one such as "seal" gives 0.
        Assert.Equal(4, seen.LastHabitatLevel("panda"));
        seen.StoreSeenHabitatLevel("panda", 5);
        seen.StoreSeenHabitatLevel("lion", 1);
        Assert.Equal((5, 1, 0), (seen.LastHabitatLevel("panda"), seen.LastHabitatLevel("lion"), seen.LastHabitatLevel("seal")));
    }
}
