/// <summary>For the help button of a screen: the guide explains it once more.</summary>
public class GuideAgain : Component
{
    public string tutorial = "";

    public void Explain()
    {
        if (Services.Of<IFtueDataMgr>().ConsructFtueFlowByFtueName(tutorial) is { } flow)
            FtueDialogUIView.LoadAndCall(dialog => dialog.OrNull()?.Show(flow), callOnFailure: false, activityIndicator: true);
    }
}
