namespace Jorn.V1_1.Networking;

/// <summary>Knows which group of which experiment the player is in.</summary>
public interface IUserExperiments : IBaseNetConfig
{
    bool IsInExperiment(string experiment, string group);

    bool IsExperimentKnown(string experiment);
}
