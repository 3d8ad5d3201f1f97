using System.Collections;

public partial class DIPSCampaign
{
    /// <summary>What the caller of a campaign waits for, and whether the player cancelled.</summary>
    public class DipsHandle
    {
        public string campaignId = "";
        public bool userClickedCancel;

        /// <summary>Only while the pictures of the pop-up are on their way: waits for them, then triggers once more.</summary>
        public IEnumerator? waitForDownload;

        /// <summary>Who waits on the handle of the download learns the answer too.</summary>
        public DipsHandle? previousDownloadHandle;
        public bool isLoading;
        public Func<bool>? isLoadingOrShowingFunc;
        public Func<bool>? isCancelClickedFunc;
        public CoroutineHandle? mCoroutine;

        /// <summary>Ends when the pop-up has gone. Nothing runs before somebody asks for it.</summary>
        public CoroutineHandle? coroutine
        {
            get => mCoroutine ??= waitForDownload != null ? UpdateMgr.Inst.StartCoroutine(waitForDownload) : UpdateMgr.Inst.StartSequence(DoWaitForDips());
            set => mCoroutine = value;
        }

        public static implicit operator bool(DipsHandle? handle) => handle != null;

        public static implicit operator CoroutineHandle?(DipsHandle? handle) => handle?.coroutine;

        public void SetPreviousDownloadHandle(DipsHandle? downloadHandle) => previousDownloadHandle = downloadHandle;

        public IEnumerator DoWaitForDips()
        {
            while (isLoading || isLoadingOrShowingFunc?.Invoke() == true)
                yield return null;
            if (isCancelClickedFunc == null)
                yield break;
            userClickedCancel = isCancelClickedFunc();
            if (previousDownloadHandle != null)
                previousDownloadHandle.userClickedCancel = userClickedCancel;
        }
    }
}
