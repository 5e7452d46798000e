/*
 * Passes one call on to a whole list of buttons, either to show and hide them or to let them be
 * used.
 */
namespace yxMobile;

/// <summary>Buttons of a template that its owner finds under one name.</summary>
[Spare]
public sealed class ZQButtonContainer : Behaviour
{
    public string m_containerName = "";
    public Button?[] m_buttonList = [];

    public string containerName => m_containerName;

    public void SetButtonActive(bool active)
    {
        foreach (Button? button in m_buttonList)
        {
            ZQUITools.SetObjActive(button, active);
        }
    }

    public void SetIsEnabled(bool enabled)
    {
        foreach (Button? button in m_buttonList)
        {
            // The list may hold empty places or buttons that are gone, and these are skipped.
            if (button.Live())
            {
                button.IsEnabled = enabled;
            }
        }
    }
}
