/// <summary>All that one form and its questions say, in one language.</summary>
public class GDPRLocalizationConfig
{
    public string agreementText = "";
    public string agreementTitle = "";
    public string exitText = "";
    public string exitTitle = "";
    public string withdrawInfo = "";
    public string consentNeededTitle = "";
    public string consentNeededText = "";
    public GDPRButtonCfg[] buttonCfgs = [];

    /// <summary>
    /// Gives a copy whose texts and buttons can be changed without altering the loaded asset.
    /// </summary>
    public virtual GDPRLocalizationConfig Clone()
    {
        // Keeps the runtime type, so the added strings of derived classes are copied without an
        // override. A derived class that gains an array or other mutable object needs one.
        var copy = (GDPRLocalizationConfig)MemberwiseClone();
        // The copy would otherwise share its buttons with the source. A new field of GDPRButtonCfg
        // has to be copied here too.
        copy.buttonCfgs = Array.ConvertAll(buttonCfgs, static button => new GDPRButtonCfg { button_text = button.button_text });
        return copy;
    }
}

public sealed class GDPRButtonCfg
{
    public string button_text = "";
}

/// <summary>For a form of two pages.</summary>
public sealed class GDPRLocalizationConfigV2 : GDPRLocalizationConfig
{
    public string agreementText2 = "";
    public string agreementTitle2 = "";
    public string continueInfoText = "";
}

public sealed class CCPALocalizationConfig : GDPRLocalizationConfig
{
    public string caResidentText = "";
    public string caResidentYesChoiceText = "";
    public string caResidentNoChoiceText = "";
    public string doNotSellConfirmTitle = "";
    public string doNotSellConfirmText = "";
}
