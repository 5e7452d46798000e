/*
 * Decides which buttons are visible and which page of them is open. Turning a page goes through
 * TurnTo to UpdatePage, which hides everything, shows what the current mode needs and closes the
 * lists. In AR mode the single AR page takes the place of the numbered pages, the common buttons
 * and the tilt buttons. The nested Button class maps IDs to widgets, so that other code can switch
 * a button by its ID.
 */
namespace ScreenShot;

/// <summary>The buttons, their pages and how they show that they are on.</summary>
public sealed partial class ScreenShotControl
{
    /// <summary>
    /// Index into m_widgets. TurnTo keeps it in range, and it survives a visit to the AR mode.
    /// </summary>
    private int m_page;

    public static void SwitchButton(Widgets.Button? button, bool toOn) => PhotoButtons.SwitchButton(button, toOn);

    public static void SetSprite(Widgets.Button? button, string name) => PhotoButtons.SetSprite(button, name);

    /// <summary>
    /// Before Button.Init has run the table is empty, and null is passed on instead of a button.
    /// </summary>
    public void SwitchButton(Button.ButtonID id, bool toOn) => SwitchButton(m_button.buttonList.GetValueOrDefault(id), toOn);

    public void OnClickNextPage() => TurnTo(m_page + 1);

    public void OnClickBackPage() => TurnTo(m_page - 1);

    /// <summary>Shows the page again, with all lists closed.</summary>
    public void UpdatePage()
    {
        // Hiding comes first, so that only what is switched on below remains, whichever page or
        // mode was shown before.
        HideAllButton();
        if (m_enableAR)
        {
            m_arWidgetView.Node.Active = true;
        }
        else
        {
            m_widgets[m_page].Node.Active = m_common.Active = true;
            m_tiltL.Node.Active = m_tiltR.Node.Active = true;
        }
        CloseList();
    }

    public void HideAllButton()
    {
        foreach (SSWidget page in m_widgets)
        {
            page.Node.Active = false;
        }
        m_common.Active = m_arWidgetView.Node.Active = false;
        m_tiltL.Node.Active = m_tiltR.Node.Active = false;
    }

    /// <summary>Also the cross.</summary>
    public void ChangeActiveCameraButton(bool active) => m_tiltL.Node.Active = m_tiltR.Node.Active = m_crossPointer.Active = active;

    public void CloseList()
    {
        m_emote.Close();
        m_bubbles.Close();
        m_arEmote.Close();
        m_frameControl.CloseList();
        // StampControl closes the list of its current mode only, and does nothing while it has no
        // view.
        m_stampControl.CloseList();
    }

    private void TurnTo(int page)
    {
        // Pages do not wrap around: with three pages, going on from index 2 stays at 2, and going
        // back from 0 stays at 0. The page is refreshed and the lists close even then.
        m_page = Math.Clamp(page, 0, m_widgets.Count - 1);
        UpdatePage();
    }

    /// <summary>The buttons that the controller itself knows.</summary>
    public sealed class Button
    {
        /// <summary>
        /// Within ScreenShotControl the name Button means this nested class, which is why the
        /// widget type is written as Widgets.Button.
        /// </summary>
        public readonly Dictionary<ButtonID, Widgets.Button> buttonList = new(Enum.GetValues<ButtonID>().Length);

        public enum ButtonID
        {
            Emote, Bubbles, Logo, Pause, Shutter, Close, CameraReset, Help, CharacterDisplay, Blink
        }

        public required Widgets.Button emote { get; init; }

        public required Widgets.Button bubbles { get; init; }

        public required Widgets.Button logo { get; init; }

        public required Widgets.Button pause { get; init; }

        public required Widgets.Button shutter { get; init; }

        public required Widgets.Button close { get; init; }

        public required Widgets.Button cameraReset { get; init; }

        public required Widgets.Button help { get; init; }

        public required Widgets.Button characterDisplay { get; init; }

        public required Widgets.Button blink { get; init; }

        /// <summary>
        /// Must run before a button can be found by its ID. A new ButtonID needs its line here too,
        /// or the lookup gives null.
        /// </summary>
        public void Init()
        {
            buttonList[ButtonID.Emote] = emote;
            buttonList[ButtonID.Bubbles] = bubbles;
            buttonList[ButtonID.Logo] = logo;
            buttonList[ButtonID.Pause] = pause;
            buttonList[ButtonID.Shutter] = shutter;
            buttonList[ButtonID.Close] = close;
            buttonList[ButtonID.CameraReset] = cameraReset;
            buttonList[ButtonID.Help] = help;
            buttonList[ButtonID.CharacterDisplay] = characterDisplay;
            buttonList[ButtonID.Blink] = blink;
        }
    }
}
