namespace SideloadConditions;

// One for each feature that knows ahead when it opens.

public sealed class PiggyBankEnabled : Condition
{
    public override bool Value => CheckFeature<IPiggyBankFeatureConfig>();
}

public class SeasonalEventActive : Condition
{
    public override bool Value => CheckFeature<ISeasonalEventConfig>();
}

public sealed class EventSeasonActive : SeasonalEventActive
{
    public string themeID = "";

    public override bool Value => base.Value && Services.Of<ISeasonalEventConfig>().GetCurrentThemeIDs()?.Contains(themeID) == true;
}

public sealed class EventHubEnabled : Condition
{
    public override bool Value => CheckFeature<IEventHubFeatureConfig>();
}

public sealed class CanDownloadEndOfWorld : Condition
{
    public override bool Value => CheckFeature<IEndOfWorldManager>();
}

public sealed class DadideZevuzEnabled : Condition
{
    public override bool Value => CheckFeature<IDadideZevuzConfigWrapper>();
}

public sealed class MokuBarEnabled : Condition
{
    public override bool Value => CheckFeature<IMokuBarConfigWrapper>();
}

public sealed class AnimalSanctuaryEnabled : Condition
{
    public override bool Value => CheckFeature<IAnimalSanctuaryCfgDbWrapper>();
}

public sealed class VidoruvurevEnabled : Condition
{
    public override bool Value => CheckFeature<IVidoruvurevDbWrapper>();
}
