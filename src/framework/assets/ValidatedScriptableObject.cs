/// <summary>A configuration asset whose references have to be set, unless they are marked as optional.</summary>
public abstract class ValidatedScriptableObject : DataAsset;

/// <summary>One that refers to other assets.</summary>
public abstract class ValidatedScriptableObjectWithAssetRefs : ValidatedScriptableObject;
