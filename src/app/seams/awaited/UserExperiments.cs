/*
 * Puts the player in no experiment and knows none, whatever names are asked for.
 */
namespace Jorn.V1_1.Networking;

[NotBuilt]
public class UserExperiments : BaseNetConfig, IUserExperiments
{
    public bool IsInExperiment(string experiment, string group) => false;

    public bool IsExperimentKnown(string experiment) => false;

    /// <summary>
    /// Ignores the data, even null, and reports that nothing changed.
    /// </summary>
    protected override ConfigureResult ApplyConfiguration(IDictionary<string, object?>? data) => ConfigureResult.ConfigurationUnmodified;
}
