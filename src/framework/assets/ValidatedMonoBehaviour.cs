/// <summary>A component of scenes whose references have to be set, unless they are marked as optional.</summary>
public abstract class ValidatedMonoBehaviour : Component;

/// <summary>One that refers to other assets.</summary>
public abstract class ValidatedMonoBehaviourWithAssetRefs : ValidatedMonoBehaviour;
