namespace Jorn.V1_1;

/// <summary>Put on a controller whose screen may be unloaded and opened again: its placeholder is kept.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class CanUnloadPrefabInstanceAttribute : Attribute;

/// <summary>Whether a scene may give a placeholder's field another value than its template.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class OverridablePrefabPropertyAttribute(bool allowOverride) : Attribute
{
    public bool allowOverride { get; } = allowOverride;
}
