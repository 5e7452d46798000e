/*
 * Builds and fills the view that covers a zone change: a full-screen picture, the place name, a
 * tip and a card with a player's greeting. Register stores a template under Path at module load,
 * and opening that template creates the nodes and hands them to the control. CAutoGreeting then
 * drives it through the setters, while Frame keeps the picture's scale in step with the
 * GuiManager.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The view of the way into a zone. The loading bar stands over it.</summary>
public sealed class AutoGreetingControl : Behaviour
{
    public const string Path = "prefabs/orvLUMO/_Common/Loading/AutoGreeting";

    private const int TipWidth = 760, TipHeight = 64, TipY = -210, CardWidth = 460, CardHeight = 120, Avatar = 88;

    public required Picture m_place;
    public required Label m_mapName, m_tip, m_greetingName, m_greetingComment;
    public required Node m_greeting;
    public required Picture m_avatar;

    public void enable(bool shown)
    {
        // The caller sets this in every frame, so the node is touched only on a change.
        if (Node.Active != shown)
        {
            Node.Active = shown;
        }
    }

    /// <param name="name">Hidden when it is empty.</param>
    public void setMapName(string? name)
    {
        m_mapName.Text = name ?? "";
        m_mapName.Node.Active = !string.IsNullOrEmpty(name);
    }

    public void setTexture(Texture? picture) => m_place.Texture = picture;

    /// <summary>Shows a player's greeting beside the avatar.</summary>
    public void setAvater(Texture? texture, string name, string comment)
    {
        // The card starts hidden and no method here hides it again; it goes away with the view.
        m_greeting.Active = true;
        (m_avatar.Texture, m_greetingName.Text, m_greetingComment.Text) = (texture, name, comment);
    }

    /// <summary>New players read about the first steps.</summary>
    public void setTipsMessage()
    {
        // The upper bound of Next is exclusive. Level 2 gets text 2441, level 5 one of 2441 to
        // 2449, level 12 gets 2450, and level 30 one of 2450 to 2459.
        int level = Game.getMyMaxCharacterLevel();
        int text = level switch
        {
            < 3 => 2441,
            <= 8 => Random.Shared.Next(2441, 2450),
            <= 19 => 2450,
            _ => Random.Shared.Next(2450, 2460),
        };
        m_tip.Text = FormatTextCodeToUICode.ConvertToUICode(Util.getGameMessage(text));
    }

    protected override void Frame()
    {
        // Without a GuiManager the picture keeps the scale it had last.
        if (GuiManager.guiManagerInstance() is { } gui)
        {
            m_place.Node.LocalScale = new(gui.animPlaceScale, gui.animPlaceScale, 1);
        }
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root =>
    {
        root.Panel(80).Fill();
        Box ground = root.Add("Ground").Add(new Box { Depth = -2, Colour = Tones.InkDeep }).Fill();
        ground.Touch();
        Picture place = root.Add("Place").Picture(null, -1);
        place.Fill();
        Label name = root.Text("MapName", "", TextStyle.Number, Tones.OnInk.Main, 0, 250).Outlined(3);
        Node tip = root.Add("Tip", 0, TipY);
        tip.Plate(TipWidth, TipHeight);
        Label words = tip.Text("Text", "", TextStyle.Strong, Tones.OnInk.Main).Within(TipWidth - 2 * Sizes.WindowInside);
        words.Node.LocalPosition = default;
        Node greeting = root.Add("Greeting", 0, 20);
        greeting.Plate(CardWidth, CardHeight);
        // Positions count from the middle of the card, so its left edge is at minus 230. The
        // avatar is placed by its centre, half its width further in, and the texts start after its
        // full width and another gap.
        int left = Sizes.Wide - CardWidth / 2;
        Picture avatar = greeting.Add("Avatar", left + Avatar / 2).Picture(null, 3);
        avatar.SetSize(Avatar, Avatar);
        left += Avatar + Sizes.Wide;
        root.Add(new AutoGreetingControl
        {
            m_place = place,
            m_mapName = name,
            m_tip = words,
            m_greeting = greeting,
            m_avatar = avatar,
            m_greetingName = PlayersText(greeting, "Name", TextStyle.Strong, left, 20),
            m_greetingComment = PlayersText(greeting, "Comment", TextStyle.Body, left, -16),
        });
        // Both stay hidden until setMapName gets a name and setAvater gets a greeting.
        greeting.Active = name.Node.Active = false;
    });

    private static Label PlayersText(Node parent, string name, TextStyle style, int x, int y)
    {
        Label label = parent.Text(name, "", style, Tones.OnInk.Main, x, y, Pivot.Left);
        // Players write these texts, so they are shown as they are and not read as formatting
        // codes.
        label.UseCodes = false;
        return label;
    }
}
