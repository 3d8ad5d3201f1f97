/*
 * Checks how events of the older form, named by class, type and verb, become flat records with the
 * backend's keys. The rows of FieldsGetTheirNewNames each look at one key of the converted record.
 * The adapter there gets its stripper and populator from Neutral.Of, while the real stripper has a
 * test of its own. Another test takes the mapping configuration through JSON and back.
 */
namespace Tests.Analytics;

/// <summary>How events of the older form reach the backend's names.</summary>
public sealed class OlderEventTests
{
    private static readonly OvmarkToLorvaneEventAdapter Adapter =
        new(OvmarkToLorvaneEventAdapter.DefaultMappingConfig, Neutral.Of<IOvmarkEventPiiStripper>(), Neutral.Of<IOvmarkEventDataPopulator>());

    /// <summary>
    /// Letter case does not matter, as the second row shows. An event without a mapping is called
    /// "unmapped" and keeps its old path in value_varchar. Halves go to the even neighbour: "2.5"
    /// gives 2 and "3.5" gives 4.
    /// </summary>
    [Theory]
    [InlineData("Application", "Launch", "Open", "", 0, "event_name", "zezuzavuro")]
    [InlineData("application", "LAUNCH", "open", "", 0, "action", "notifyFirstLaunch")]
    [InlineData("Application", "Launch", "Start", "", 0, "event_name", "unmapped")]
    [InlineData("Application", "Launch", "Start", "", 0, "value_varchar", "Application/Launch/Start")]
    [InlineData("Purchase", "Bundle", "Success", "", 0, "value_varchar", "Purchase/Bundle/Success")]
    [InlineData("Game", "level_event", "won", "level_number", 12, "level", 12)]
    [InlineData("Game", "inventory", "wild", "diff", 5.0, "value_int", 5)]
    [InlineData("Game", "inventory", "wild", "diff", "2.5", "value_int", 2)]
    [InlineData("Game", "inventory", "wild", "diff", "3.5", "value_int", 4)]
    [InlineData("Game", "ui_events", "quest", "ui_event_data", "go", "value_varchar2", "go")]
    public void FieldsGetTheirNewNames(string eventClass, string type, string verb, string key, object value, string newKey, object expected)
    {
        // Rows with an empty key add no value to the event; their 0 only fills the column.
        var told = new AnalyticEvent(new(eventClass), new(type), new(verb));
        if (key != "")
            told.Add(key, value);
        Assert.True(Adapter.CanConvert(told));
        Assert.Equal(expected, Adapter.Convert(told)[newKey]);
    }

    [Fact]
    public void AConfigurationTravelsAsText()
    {
        var config = OvmarkToLorvaneEventAdapter.DefaultMappingConfig;
        Assert.Equal(config.ToJson(), config.Clone().ToJson());
        Assert.True(config.Clone().IsBlackListed(new AnalyticEvent(AnalyticEventClass.Game, new("ui_events"), new("Native_Ads"))));
        // An empty Config is an error and not a mapping without entries.
        Assert.ThrowsAny<Exception>(() => OvmarkAnalyticsMappingConfig.FromJson("""{"Version":1,"Config":{}}"""));
    }

    [Fact]
    public void UntilConsentEventsNameNobody()
    {
        var stripper = new OvmarkEventPiiStripper(Neutral.Of<IPrivacyFlowStatus>());
        var profile = new Dictionary<string, object?>
        {
            ["event_name"] = "ui_events", ["action"] = "player_profile", ["value_varchar2"] = "change_name", ["value_varchar3"] = "Guest",
            ["value_varchar4"] = "Zoe", ["player_name"] = "Zoe", ["facebook_id"] = "1",
        };
        // Works on the dictionary it is given, so the check below reads the same object.
        stripper.ModifyConvertedEvent(profile);
        // The new name in value_varchar4 goes together with player_name and facebook_id, while
        // value_varchar2 and value_varchar3 stay.
        Assert.Equal(["event_name", "action", "value_varchar2", "value_varchar3"], profile.Keys);
    }
}
