using System.Collections;

namespace Brontal;

/// <summary>The packages of the SDK by priority; of equal ones, the later registered comes first.</summary>
public static class BrontalSdkPackageSetupRepository
{
    private static readonly List<GenericSdkPackageSetup> Setups = [];

    static BrontalSdkPackageSetupRepository() => FrameSystems.AddReset(Setups.Clear);

    public static void RegisterPackage(GenericSdkPackageSetup setup)
    {
        var package = setup.GetPackage();
        if (Setups.Exists(known => known.GetPackage().Priority == package.Priority && known.GetPackage().Equals(package)))
            return;
        var place = Setups.FindIndex(known => known.GetPackage().Priority >= package.Priority);
        Setups.Insert(place < 0 ? Setups.Count : place, setup);
    }

    public static IEnumerator BeforeInit() => Run(static setup => setup.BeforeInit(), "Error while doing the before init");

    public static IEnumerator Init() => Run(static setup => setup.Init(), "Error while doing the init");

    public static IEnumerator AfterInit() => Run(static setup => setup.AfterInit(), "Error while doing the after init");

    /// <summary>As JSON: short names with their versions.</summary>
    public static string GetPackages() =>
        $"{{{string.Join(',', Setups.Select(static setup => $"\"{setup.GetPackage().ShortName}\":\"{setup.GetPackage().Version}\""))}}}";

    /// <summary>A package at a time, and no more in a frame than it has room for.</summary>
    private static IEnumerator Run(Action<GenericSdkPackageSetup> phase, string complaint)
    {
        foreach (var setup in Setups.ToArray())
        {
            try
            {
                phase(setup);
            }
            catch (Exception exception)
            {
                ZBLogger.LogError($"{complaint} of {setup.GetPackage()} with error: {exception.Message}");
            }
            if (Clock.IsFrameSpent)
                yield return null;
        }
    }
}
