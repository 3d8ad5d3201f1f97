/*
 * Checks that habitat levels are stored per animal: a second service over the same preferences
 * must find panda at 3 although lion was stored later with 1, and 0 for seal, which was not
 * stored.
 */
namespace Tests.Data;

public sealed class SanctuaryStorageTests : IDisposable
{
    private readonly DataHost data = new();

    public void Dispose() => data.Dispose();

    [Fact]
    public void A_small_habitat_does_not_make_a_large_one_forget_its_level()
    {
        var before = new AnimalSanctuaryDeviceStorageService(new PlayerPrefsService());
        before.StoreSeenHabitatLevel("panda", 3);
        before.StoreSeenHabitatLevel("lion", 1);
        before.StoreXp(20);
        var after = new AnimalSanctuaryDeviceStorageService(new PlayerPrefsService());
        Assert.Equal((3, 1, 0, 20), (after.LastHabitatLevel("panda"), after.LastHabitatLevel("lion"), after.LastHabitatLevel("seal"), after.LastHabitatXp()));
    }
}
