namespace ContainerScripts;

/// <summary>Keeps the settings of a display of memory and frame rate that development draws.</summary>
public class ProfilerHud : Component
{
    public Rect startRect = new(250, 4, 320, 55);
    public bool startRectXFromRight;
    public bool startRectYFromBottom;
    public bool updateColor = true;
    public bool allowDrag = true;
    public float frequency = 1;
    public float autoShowThreshold;
    public float textureBudget = 20;
    public float audioBudget = 4;
    public float heapBudget = 6;
    public float realBudget = 50;
    public float overBudgetThreshold = 1.2f;
    public float wayOverBudgetThreshold = 1.5f;
}
