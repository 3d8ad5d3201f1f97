/*
 * Tells events the migration test context, or "Uninitialized" while the config instance or its
 * context is null.
 */
namespace LorvaneEvents;

public interface IMigrationExperimentDataProvider
{
    string CurrentTestContext { get; }
}

public sealed class MigrationExperimentDataProvider : IMigrationExperimentDataProvider
{
    private const string UNINITIALIZED = "Uninitialized";

    public string CurrentTestContext => MigrationTestingConfig.Inst?.migrationTestContext ?? UNINITIALIZED;
}
