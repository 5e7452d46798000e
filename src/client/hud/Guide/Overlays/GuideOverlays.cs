using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>What the overlays that teach the controls have in common.</summary>
public static class GuideOverlays
{
    public const string Folder = "prefabs/orvLUMO/Navi/", QuestTracking = Folder + "QuestTrackingNavi";

    /// <summary>Of their panel: over the field display and the guidance's mask, under windows.</summary>
    private const int AboveField = 60;

    private const int HandSize = 64;
    private const float HandTime = 0.9f;

    /// <summary>What was used last.</summary>
    public static GuideDevice Device => (RawInput.UsesPad ? InputPoller.gamepadCategoryType : GamepadCategoryType.None) switch
    {
        GamepadCategoryType.None => EventCamera.Scheme == Scheme.Touch ? GuideDevice.Touch : GuideDevice.Mouse,
        GamepadCategoryType.NSwitch => GuideDevice.NSwitch,
        GamepadCategoryType.PS4 => GuideDevice.PS4,
        _ => GuideDevice.Xbox,
    };

    /// <returns>Null when the template or the interface is missing.</returns>
    public static Node? Open(string template) =>
        ZQUITools.OpenPrefab(ZQUITools.FindUIRoot(true), Template.Find(template), once: false, addDepth: AboveField);

    /// <summary>Covers the whole screen and can take touches. It cannot be seen: the lessons invite to look at the world.</summary>
    public static Widget Mask(Node root, Action tapped)
    {
        root.GetOrAdd<Panel>();
        Widget mask = root.Add("Mask").Widget(-10).Fill().Touch();
        mask.Node.Add(new Listener { OnClick = tapped });
        return mask;
    }

    /// <summary>A hand that goes to and fro. Its finger is on the way.</summary>
    public static Node Hand(Node parent, Vector2 from, Vector2 to)
    {
        Node hand = parent.Add("Hand", from.X, from.Y);
        hand.Add("Picture").Sprite("guide_hand", Sizes.FocusDepth).At(0, -HandSize / 2, HandSize, HandSize);
        MoveTween way = MoveTween.Begin(hand, HandTime, new(to, 0));
        (way.Loop, way.Curve) = (Loop.ThereAndBack, Times.Sine);
        return hand;
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(QuestTracking, static root =>
    {
        GuideCard.AtBottom(root).Show(Texts.GUIDE_QUEST, Texts.GUIDE_QUEST_TRACKED, "sign_quests");
        root.Add<TouchAndDestroy>();
    });
}
