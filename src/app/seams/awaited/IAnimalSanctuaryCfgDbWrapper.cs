/// <summary>
/// Asks whether the feature is on; unbuilt, it gets SeamServices' neutral answer.
/// </summary>
[GameService]
public interface IAnimalSanctuaryCfgDbWrapper
{
    bool FeatureEnabled();
}
