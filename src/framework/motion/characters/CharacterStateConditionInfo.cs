/// <summary>
/// Describes which animator parameters a state sets, and to what. Each kind of parameter has a
/// switch and a condition that names the parameter and, except for the trigger, gives its value.
/// The serialized classes hold the data in public fields, and the interfaces show it read-only to
/// whoever applies it. The switches are not checked by the getters, so the caller has to ask the
/// switch before it uses the condition.
/// </summary>
public interface ICharacterStateConditionInfo
{
    bool SetBool { get; }

    bool SetInt { get; }

    bool SetFloat { get; }

    bool SetTrigger { get; }

    ICharacterStateBoolCondition BoolCondition { get; }

    ICharacterStateIntCondition IntCondition { get; }

    ICharacterStateFloatCondition FloatCondition { get; }

    string TriggerCondition { get; }
}

/// <summary>The parameters of the animator that a state sets, each if its switch is on.</summary>
[Serializable]
public class CharacterStateConditionInfo : ICharacterStateConditionInfo
{
    public bool setBool;
    public bool setInt;
    public bool setFloat;
    public bool setTrigger;
    public CharacterStateBoolCondition boolCondition = new();
    public CharacterStateIntCondition intCondition = new();
    public CharacterStateFloatCondition floatCondition = new();
    public string triggerCondition = "";

    public bool SetBool => setBool;

    public bool SetInt => setInt;

    public bool SetFloat => setFloat;

    public bool SetTrigger => setTrigger;

    public ICharacterStateBoolCondition BoolCondition => boolCondition;

    public ICharacterStateIntCondition IntCondition => intCondition;

    public ICharacterStateFloatCondition FloatCondition => floatCondition;

    public string TriggerCondition => triggerCondition;
}

public interface ICharacterStateBoolCondition
{
    string Condition { get; }

    bool Value { get; }
}

[Serializable]
public class CharacterStateBoolCondition : ICharacterStateBoolCondition
{
    public string condition = "";
    public bool value;

    public string Condition => condition;

    public bool Value => value;
}

public interface ICharacterStateIntCondition
{
    string Condition { get; }

    /// <summary>
    /// May answer differently from call to call, so a caller that needs the same number twice has
    /// to keep it.
    /// </summary>
    int GetValue();
}

[Serializable]
public class CharacterStateIntCondition : ICharacterStateIntCondition
{
    public string condition = "";
    public int value;
    public bool useRandomValue;
    public IntRange randomRange = new();

    public string Condition => condition;

    /// <summary>
    /// While useRandomValue is on, value is ignored and each call draws anew from randomRange.
    /// </summary>
    public int GetValue() => useRandomValue ? randomRange.GetRandomInRange() : value;
}

public interface ICharacterStateFloatCondition
{
    string Condition { get; }

    float GetValue();
}

[Serializable]
public class CharacterStateFloatCondition : ICharacterStateFloatCondition
{
    public string condition = "";
    public float value;
    public bool useRandomValue;
    public FloatRange randomRange = new();

    public string Condition => condition;

    /// <summary>
    /// As with the int condition, the switch decides on every call whether the fixed value or a
    /// fresh draw counts.
    /// </summary>
    public float GetValue() => useRandomValue ? randomRange.GetRandomInRange() : value;
}
