/*
 * Carries a value to event handlers, in the second class together with its property; both are set
 * only at construction.
 */
namespace Vexo.Utils.Events;

public class ValueChangedEventArgs<T>(T value) : EventArgs
{
    public T Value { get; } = value;
}

public class PropertyValueChangedEventArgs<TKeyType, TValueType>(TKeyType property, TValueType value) : EventArgs
{
    public TKeyType Property { get; } = property;

    public TValueType Value { get; } = value;
}
