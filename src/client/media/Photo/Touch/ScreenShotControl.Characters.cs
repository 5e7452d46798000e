/*
 * Changes the eyes of the own character and hides or shows characters for the picture. Each of the
 * two buttons steps through a cycle of states, and the state is kept in a field between clicks.
 * Eyes close by shifting their textures, in AR mode on the AR character; other players are hidden
 * by switching off their nodes, the own character through a flag on Layer.
 */
namespace ScreenShot;

/// <summary>Who is on the picture, and with which eyes.</summary>
public sealed partial class ScreenShotControl
{
    private const float ClosedEye = 0.5f;
    private const int FirstDisplayText = 3271;

    private BlinkState m_blinkState = BlinkState.None;
    private NonDisplayPCMode m_displayMode;

    public enum BlinkState
    {
        RightWink, LeftWink, Blink, None
    }

    public enum NonDisplayPCMode
    {
        None, MyPC, OtherPC, AllPC
    }

    private Widgets.Button BlinkButton => m_enableAR ? m_arWidgetView.BlinkButton : m_button.blink;

    /// <summary>
    /// The cycle is open eyes, right wink, left wink, both closed, and open again.
    /// </summary>
    public void OnClickBlink()
    {
        (BlinkState next, string sprite) = m_blinkState switch
        {
            BlinkState.None => (BlinkState.RightWink, "ss_winkR_on"),
            BlinkState.RightWink => (BlinkState.LeftWink, "ss_winkL_on"),
            BlinkState.LeftWink => (BlinkState.Blink, "ss_blink_on"),
            _ => (BlinkState.None, "ss_blink"),
        };
        SetSprite(BlinkButton, sprite);
        ChangeBlink(next);
    }

    public void ChangeBlink(BlinkState state)
    {
        m_blinkState = state;
        CharacterAnimationEye? eyes = m_enableAR ? m_ar?.AnimationEye : m_eyeAnim;
        if (eyes.Live())
        {
            // A vertical texture offset of 0.5 shows the closed eye and 0 the open one. For
            // LeftWink that gives left 0.5 and right 0.
            float left = state is BlinkState.LeftWink or BlinkState.Blink ? ClosedEye : 0, right = state is BlinkState.RightWink or BlinkState.Blink ? ClosedEye : 0;
            eyes.m_materialLeft?.SetOffset(CharacterAnimationEye.TEXTURE_NAME, new(0, left));
            eyes.m_materialRight?.SetOffset(CharacterAnimationEye.TEXTURE_NAME, new(0, right));
        }
    }

    public void ResetBlink()
    {
        SetSprite(m_button.blink, "ss_blink");
        ChangeBlink(BlinkState.None);
    }

    public void OnClickDisplayPlayerCharacter()
    {
        // Wraps around after the last of the four modes: AllPC is 3, and (3 + 1) % 4 leads back to
        // None. Each mode names who is hidden.
        m_displayMode = (NonDisplayPCMode)(((int)m_displayMode + 1) % Enum.GetValues<NonDisplayPCMode>().Length);
        Layer.NeedDisplayCharacter = m_displayMode is NonDisplayPCMode.None or NonDisplayPCMode.OtherPC;
        SwitchButton(Button.ButtonID.CharacterDisplay, m_displayMode == NonDisplayPCMode.None);
        // The texts 3271 to 3274 follow the order of NonDisplayPCMode, so the enum cannot be
        // reordered alone.
        m_nonDisplayPC.Text = Util.getGameMessage(FirstDisplayText + (int)m_displayMode);
        ShowOthers(m_displayMode is NonDisplayPCMode.None or NonDisplayPCMode.MyPC);
    }

    private void ShowOthers(bool show)
    {
        // Rebuilt at each call with the other players found now, whether they are being shown or
        // hidden.
        m_drawList.Clear();
        if (!m_linkCharacters.Live())
        {
            return;
        }
        foreach (Node character in m_linkCharacters.Children)
        {
            // Passes over nodes without info, characters of other groups and the own character.
            if (character.Get<DrawObjectInfo>() is { m_characterGroupId: GameDataSet.OBJECT_GROUP_PC } info && info.m_characterId != Game.m_myCharacterId)
            {
                character.Active = show;
                m_drawList.Add(character);
            }
        }
    }
}
