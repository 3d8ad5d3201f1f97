/// <summary>How early tools list a method among those that events can call.</summary>
[AttributeUsage(AttributeTargets.Method)]
public class EventDisplayPriorityAttribute(int prio) : Attribute
{
    public int priority { get; } = prio;
}

public class HideFromEventsAttribute() : EventDisplayPriorityAttribute(-100);

/// <summary>A field that only matters while another one holds.</summary>
[AttributeUsage(AttributeTargets.Field)]
public class HideUnlessAttribute(string boolName, int contextUp) : Attribute
{
    public string fieldName { get; } = boolName;

    public int parentDepth { get; } = contextUp;
}

/// <summary>What the event hands to the calls that want a sender.</summary>
[AttributeUsage(AttributeTargets.Field)]
public class EventSenderArgumentAttribute(Type type) : Attribute
{
    public Type type { get; } = type;
}

/// <summary>Which kind of object a reference is meant for.</summary>
[AttributeUsage(AttributeTargets.Field)]
public class ObjectTypeAttribute(Type type) : Attribute
{
    public Type type { get; } = type.IsAssignableTo(typeof(EngineObject)) ? type : typeof(EngineObject);
}

/// <summary>Whether calls of the method are usually waited for.</summary>
[AttributeUsage(AttributeTargets.Method)]
public class WaitableAttribute(bool waitable) : Attribute
{
    public bool waitable { get; } = waitable;
}

[AttributeUsage(AttributeTargets.Class)]
public class ExposeStaticMethodsAsEventsAttribute(bool includingBaseClasses) : Attribute
{
    public bool includingBaseClasses { get; } = includingBaseClasses;
}

[AttributeUsage(AttributeTargets.Field)]
public class FtueStateDescriptionAttribute : Attribute;

[AttributeUsage(AttributeTargets.Field)]
public class FtueCfgDescriptionAttribute : Attribute;

/// <summary>The field holds the key of a text.</summary>
[AttributeUsage(AttributeTargets.Field)]
public class LocalizedTextAttribute : Attribute;

[AttributeUsage(AttributeTargets.Class)]
public class ExcludeFromBuildAttribute : Attribute;

[AttributeUsage(AttributeTargets.Field)]
public class ExplodeInInspectorAttribute(bool inherited = true, bool hideFieldName = false) : Attribute
{
    public bool inherited { get; } = inherited;

    public bool hideFieldName { get; } = hideFieldName;
}

[AttributeUsage(AttributeTargets.Field)]
public class ReadOnlyAttribute : Attribute;

[AttributeUsage(AttributeTargets.Field)]
public class DrawAsButtonAttribute : Attribute;
