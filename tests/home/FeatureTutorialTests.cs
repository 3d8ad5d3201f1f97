using LorvaneGame.FTUE;
using Tests.Game;
using static LorvaneFtueCfgDB;

namespace Tests.Home;

public class FeatureTutorialTests
{
    [Fact]
    public void Screens_come_in_turn_once_what_they_require_has_been_seen()
    {
        using var table = new DealtTable();
        LorvaneGlobals.Inst!.lorvaneFtueDBCfg = new LorvaneFtueCfgDB
        {
            ftues =
            [
                new CategoryCfg { name = "Clubs", screens = [new LorvaneFtueCfg { id = "clubs" }] },
                new CategoryCfg
                {
                    name = "Volcano",
                    requirements = "Clubs",
                    screens = [new LorvaneFtueCfg { id = "smoke" }, new LorvaneFtueCfg { id = "fire", syncMethod = SyncMethod.PLAYER }],
                },
            ],
        };
        var tutorials = new LorvaneFtueController();
        tutorials.ResetFTUE("Clubs");
        tutorials.ResetFTUE("Volcano");
        Assert.Null(tutorials.CheckShow("volcano"));

        tutorials.FinishCategory("CLUBS");
        Assert.Equal("smoke", tutorials.CheckShow("volcano")!.id);
        tutorials.Finish(tutorials.CheckShow("volcano")!);

        // The next start remembers it.
        tutorials = new LorvaneFtueController();
        Assert.Equal("fire", tutorials.CheckShow("volcano")!.id);
        Assert.Equal((true, false), (tutorials.IsCategoryStarted("volcano"), tutorials.IsCategoryFinished("volcano")));
        tutorials.FinishCategory("volcano");
        Assert.Null(tutorials.CheckShow("volcano"));
    }

    [Theory]
    [InlineData("none", "PF_LVL001")]
    [InlineData("text", "PF_LVL001")]
    [InlineData("section", "PF_OTHER")]
    public void The_first_layouts_are_the_backends_where_it_names_them(string answer, string first)
    {
        Dictionary<string, object?> data = answer switch
        {
            "text" => new() { [FtueNetConfig.CONFIGKEY] = "broken" },
            "section" => new() { [FtueNetConfig.CONFIGKEY] = new Dictionary<string, object?> { ["OnboardingLevel1Pf"] = "PF_OTHER" } },
            _ => [],
        };
        var config = new FtueNetConfig();
        config.ApplyConfiguration(data);
        Assert.Equal((first, "PF_LVL002", false), (config.OnboardingLevel1Pf, config.OnboardingLevel2Pf, config.UseNewOnboardingSequenceAndPf));
    }
}
