/// <summary>A component of scenes whose references the studio checks.</summary>
public abstract class ValidatedMonoBehaviour : Component;

/// <summary>One that refers to other assets.</summary>
public abstract class ValidatedMonoBehaviourWithAssetRefs : ValidatedMonoBehaviour;
