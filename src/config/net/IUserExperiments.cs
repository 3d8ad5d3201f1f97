/*
 * IsExperimentKnown tells an unknown experiment from one with another group.
 */
namespace Jorn.V1_1.Networking;

public interface IUserExperiments : IBaseNetConfig
{
    bool IsInExperiment(string experiment, string group);

    bool IsExperimentKnown(string experiment);
}
