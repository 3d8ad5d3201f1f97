/*
 * Loads the bad-word prefab and checks which lists apply to which kind of text, then how words are
 * found and replaced. The prefab has to be instantiated before the filters are read.
 */
using Tests.Framework;

namespace Tests.App;

public sealed class WordFilterTests : IDisposable
{
    private readonly GameHost host = new(static services => services.AddFactory(static _ => Neutral.Of<Jorn.V1_1.LiveOpsFramework.Api.ILiveOpsSystem>()));

    public void Dispose() => host.Dispose();

    [Fact]
    public void Each_kind_of_text_has_its_own_lists()
    {
        EngineObject.Instantiate(Resources.Load<GameObject>("startup/bad-words"));

        Assert.Equal(["general", "names", "clubnames", "liveops"], CustomWordFilters.clubName);
        Assert.Equal(["general", "names", "playernames", "liveops"], CustomWordFilters.playerName);
        Assert.Equal(["general", "liveops"], CustomWordFilters.clubMotto);

        Assert.Equal("Oh ****, Moderator!", BadWordManager.ReplaceAll("Oh DAMN, Moderator!", CustomWordFilters.chat));
        // Only whole words count: Scunthorpe passes although it has a listed word inside.
        Assert.Equal(["Moderator"], BadWordManager.GetAll("I am a Moderator from Scunthorpe", CustomWordFilters.playerName));
        Assert.False(BadWordManager.Contains("a classic passage", CustomWordFilters.chat));
    }
}
