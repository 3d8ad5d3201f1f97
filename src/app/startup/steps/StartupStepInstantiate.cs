using System.Collections;

/// <summary>Brings up the objects that an asset lists.</summary>
public sealed class StartupStepInstantiate : DataAsset, IStartupStep
{
    public GameObject?[] PrefabsToInstantiate = [];

    /// <summary>The objects are made once for the whole run of the program, restarts of the game included.</summary>
    public bool IsSingleton;

    public bool IsCompleted => true;

    /// <summary>The asset is loaded when the step runs.</summary>
    public static IStartupStep FromResource(string resourcePath) => new LazyStep(resourcePath);

    public IEnumerator RunStep(IStartupServiceBridge startupServiceBridge)
    {
        foreach (var prefab in PrefabsToInstantiate)
        {
            try
            {
                if (IsSingleton)
                    StaticInstantiator.StaticInstantiate(prefab);
                else
                    Instantiate(prefab!);
            }
            catch (Exception exception)
            {
                Log.Exception(exception);
            }
        }
        yield break;
    }

    private sealed class LazyStep(string resourcePath) : IStartupStep
    {
        public bool IsCompleted => true;

        public IEnumerator RunStep(IStartupServiceBridge startupServiceBridge)
        {
            var step = Resources.Find<StartupStepInstantiate>(resourcePath)
                ?? throw new FileNotFoundException($"Could not load startup item {resourcePath}");
            yield return step.RunStep(startupServiceBridge);
        }

        public override string ToString() => resourcePath;
    }
}
