namespace LorvaneEvents;

/// <summary>The values of one event, which its parameter class carries.</summary>
public abstract partial class AbstractBaseEventParams;
