/// <summary>Explains a screen step by step: a guide speaks, a light falls on what he means.</summary>
[NotBuilt]
public partial class FtueDialogUIView : UIBaseController
{
    public static FtueDialogUIView? Inst { get; protected set; }

    public static void LoadAndCall(Action<FtueDialogUIView?> action, bool callOnFailure, bool activityIndicator)
    {
        if (callOnFailure)
            action(null);
    }

    public void Show(FtueFlow ftueFlow) => ftueFlow.finishedCallback?.Invoke();
}
