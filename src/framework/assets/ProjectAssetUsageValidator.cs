/// <summary>Settings of checks that run when content is built; the game does nothing with them.</summary>
public abstract class ProjectAssetUsageValidator : ValidatedScriptableObject;

public class AssetBundleUsageValidator : ProjectAssetUsageValidator;

public class MeshUsageValidator : ProjectAssetUsageValidator;

public class SplitTexturesUsageValidator : ProjectAssetUsageValidator;

public class TextureFormatValidator : ProjectAssetUsageValidator;

public class SceneLightModeValidator : ValidatedScriptableObject;
