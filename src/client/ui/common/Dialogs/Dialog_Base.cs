namespace yxMobile;

/// <summary>A message with buttons.</summary>
public partial class Dialog_Base : Behaviour
{
    public bool enableScreenMask, enableBackground;


    public virtual void SetMessageText(string text, bool delay = false) => NotBuilt.Yet();

    public virtual bool KeyInput(MultiKeyInput keys) => NotBuilt.Yet<bool>();

    public void SetButtonText(int btnNo, string text, bool resetLocalText = true) => NotBuilt.Yet();

    /// <summary>The action closes the dialog.</summary>
    public void SetButtonAction(int btnNo, Action callback) => NotBuilt.Yet();

    public void Close() => NotBuilt.Yet();
}
