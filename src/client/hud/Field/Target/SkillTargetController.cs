/*
 * Lets the player pick a sub-target for a skill by tapping the own portrait or the target panel.
 * The constructor lays a hidden pulsing frame over each and adds a click handler to the whole
 * panel as well. Refresh then decides from the game state which frame shows and hands keys and
 * pads the focus. The click handlers check the state again before they pass the choice to the
 * game, so they don't rely on what Refresh last drew.
 */
namespace yxMobile;

/// <summary>While a sub-target is being chosen, frames the own portrait and the target panel where they can be tapped.</summary>
public sealed class SkillTargetController : FieldView
{
    /// <summary>
    /// The sign lies one depth above the frame, at 41 over 40, so the frame doesn't cover it.
    /// </summary>
    private const int MarkerDepth = 40, MarkerReach = 4, SignSize = 20;

    private readonly Button m_targetPlayerObj, m_targetMonsterSprite, m_targetMonsterButton;

    public SkillTargetController(StatusBar own, TargetInfoDisplay target)
    {
        m_targetPlayerObj = Marker(own.Node.Get<Widget>()!, "OwnMarker");
        m_targetPlayerObj.OnClick.Add(OnClickTargetPlayerButton);
        m_targetMonsterSprite = Marker(target.Node.Get<Widget>()!, "SubTargetMarker");
        m_targetMonsterSprite.OnClick.Add(static () => Game.m_SubTargetWindow.setTargetGaugeTouch(Game.m_subTargetGroup, Game.m_subTargetId));
        m_targetMonsterButton = target.Clickable().InField();
        m_targetMonsterButton.OnClick.Add(OnClickTargetMonsterButton);
        (PlayerIcon, MonsterIcon) = (Sign(m_targetPlayerObj), Sign(m_targetMonsterSprite));
    }

    public Node PlayerIcon { get; }

    public Node MonsterIcon { get; }

    /// <summary>A pulsing frame around a widget that takes its clicks. It starts hidden.</summary>
    public static Button Marker(Widget around, string name)
    {
        Sprite frame = around.Node.Add(name).Sprite("slot_rarity", MarkerDepth);
        frame.Colour = Tones.Yes;
        (frame.Left, frame.Right) = (new(around.Node, 0, -MarkerReach), new(around.Node, 1, MarkerReach));
        (frame.Bottom, frame.Top) = (new(around.Node, 0, -MarkerReach), new(around.Node, 1, MarkerReach));
        // One fade takes half a breath because the loop goes there and back, so a full pulse lasts
        // one FocusBreath.
        frame.Node.Add(new FadeTween { From = 1, To = Tones.Pale, Duration = Times.FocusBreath / 2, Loop = Loop.ThereAndBack });
        frame.Node.Active = false;
        return frame.Clickable().InField();
    }

    /// <summary>Keys and pads are at whom they have chosen, and the ring around it says so.</summary>
    public static void GivePadFocus(Button marker)
    {
        // The marker must be on to take the focus, so Refresh sets Active before it calls this.
        if (EventCamera.Scheme == Scheme.Controller && marker.IsOn)
        {
            EventCamera.Hovered = marker.Node; // the keys go on from there too
        }
    }

    public static void OnClickTargetPlayerButton()
    {
        if (Game.isOpenSubTargetWindow() && Game.isSubTargetGroupMine())
        {
            Game.pushingSubTargetParty(Game.m_myCharacterId);
            Game.setSubTargetPartyGaugeTouch(Game.m_myCharacterId);
        }
    }

    public static void OnClickTargetMonsterButton()
    {
        // The pattern copies group and id once, so the checks and the calls below work on the same
        // pair.
        if (Game is not { m_subTargetGroup: int group, m_subTargetId: int id } || !Game.isOpenSubTargetWindow() || !Game.isSubTargetMatch(group, id))
        {
            return;
        }
        // This comes before the range check, so a tap on a target out of range is still passed on.
        Game.pushingSubTarget(group, id);
        // Id 0, a character that isn't found and one out of range end alike, with the out-of-range
        // notice.
        if (id != 0 && Objects.getChara(group, id) is { } target && Game.checkSubTargetInRange(target))
        {
            Game.setSubTargetTargetGaugeTouch(group, id);
        }
        else
        {
            SimplePopInfo.TellOutOfRange();
        }
    }

    protected override void Refresh(GameDataSet game)
    {
        bool choosing = game.isOpenSubTargetWindow();
        // When the window has closed but the skill mode is still set, the choice is dropped here.
        // Group and id are read only afterwards, so the rest works with what the reset left.
        if (!choosing && game.m_subTargetMode == GameDataSet.SUBTGT_MODE_SKILL)
        {
            game.setSubTargetState(GameDataSet.SUBTGT_MODE_NONE, TargetInfo.None with { EmotionIcon = -1 }, actionId: 0);
        }
        (int group, int id) = (game.m_subTargetGroup, game.m_subTargetId);
        bool isPlayer = group == GameDataSet.OBJECT_GROUP_PC;

        m_targetPlayerObj.Node.Active = choosing && game.isSubTargetGroupPlayer() && game.isSubTargetGroupMine();
        if (isPlayer && id == game.m_myCharacterId)
        {
            GivePadFocus(m_targetPlayerObj);
        }
        // Group 0 means no sub-target has been picked; the frame then shows only if the user has a
        // target selected.
        m_targetMonsterSprite.Node.Active = choosing && (game.isTargetUserSelectTarget() || group != 0) && game.isSubTargetMatchWithRange(group, id);
        // The panel's frame takes the focus unless the sub-target is a player of the party. It
        // runs after the portrait's case, so where both apply this one wins.
        if (!isPlayer || !game.isPartyMember(id))
        {
            GivePadFocus(m_targetMonsterSprite);
        }
    }

    private static Node Sign(Button marker)
    {
        // A square of 20 centred on the frame's upper left corner, reaching 10 to each side of it.
        Sprite sign = marker.Node.Add("Sign").Sprite("glyph_crosshairs-gps", MarkerDepth + 1);
        sign.Colour = Tones.Yes;
        (sign.Left, sign.Right) = (new(marker.Node, 0, -SignSize / 2), new(marker.Node, 0, SignSize / 2));
        (sign.Bottom, sign.Top) = (new(marker.Node, 1, -SignSize / 2), new(marker.Node, 1, SignSize / 2));
        return sign.Node;
    }
}
