/*
 * Holds a probability together with a prediction for it, so that several outcomes can be tried
 * before the value changes. PredictValue sets the prediction, GatherPrediction adds it to a
 * running sum, and MergePredictions makes the average the new value.
 */
using System.Globalization;

namespace SmartDealer.Quantum;

/// <summary>A truth with a probability. Predictions are gathered and become the new value as their average.</summary>
public sealed class Qbool
{
    private float value;
    private float accumSum;
    private float accumCount;

    public Qbool()
    {
    }

    public Qbool(bool b) => Value = b ? 1 : 0;

    public Qbool(Qbool copy) => (value, accumSum, accumCount, PredictedValue) = (copy.value, copy.accumSum, copy.accumCount, copy.PredictedValue);

    public float Value
    {
        get => value;
        // Overwrites the prediction too, so after a merge the next round starts from the merged
        // value.
        set => this.value = PredictedValue = value;
    }

    public float PredictedValue { get; private set; }

    public float PredictValue(float prediction) => PredictedValue = prediction;

    public float PredictValue(bool prediction) => PredictValue(prediction ? 1f : 0f);

    public void GatherPrediction()
    {
        accumSum += PredictedValue;
        accumCount++;
    }

    public void MergePredictions()
    {
        // With nothing gathered the value stays, and 0 is not divided by 0. Gathered predictions
        // of 1 and 0 merge to 0.5.
        if (accumCount == 0)
            return;
        Value = accumSum / accumCount;
        accumSum = accumCount = 0;
    }

    public override string ToString()
    {
        var text = Shown(value);
        if (PredictedValue != value)
            text += $" -> {Shown(PredictedValue)}";
        if (accumCount > 0 && accumSum / accumCount is var gathered && gathered != PredictedValue)
            text += $" => {Shown(gathered)}";
        return text;
    }

    private static string Shown(float value) => value switch
    {
        <= 0 => "false",
        >= 1 => "true",
        _ => value.ToString("0.###", CultureInfo.InvariantCulture),
    };
}
