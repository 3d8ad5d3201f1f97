/// <summary>An event that others wire themselves to and from.</summary>
public interface IFieldEvent
{
    void Wireup(Action onInvoke, bool wireup);

    void Invoke();
}

public interface IFieldEvent<T>
{
    T Value { get; set; }

    void Wireup(Action<T> onInvoke, bool wireup);

    void Invoke();

    /// <summary>Tells the listeners even when the value stays.</summary>
    void Set(T value);
}
