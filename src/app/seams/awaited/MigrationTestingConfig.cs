/// <summary>
/// An asset type without test settings, which SeamReport names.
/// </summary>
[NotBuilt]
public class MigrationTestingConfig : DataAsset;
