/*
 * Shows the odds of a gacha as rows of rarity and chance, with a text below them. Register adds
 * the window to the templates when the module is loaded, and CreateWindow opens it from there,
 * fills it through Init and keeps the caller's callback. Init gets its two texts from Read, which
 * turns unreadable JSON into empty ones, so the window then opens without rows. Started fits the
 * height to the rows, and Close tells the caller before it destroys the node.
 */
using System.Runtime.CompilerServices;
using System.Text.Json;

namespace yxMobile;

/// <summary>How likely each rarity is, as the server tells it.</summary>
public sealed class GachaProbabilityWindow : WindowView
{
    public const string Path = "DressUpGacha/ProbabilityWindow";

    private const int AboveWindows = 1000, kItemHeight = 30, MostHeight = 400;

    private readonly Flow _room;
    private readonly ScrollColumn _rows;

    private GachaProbabilityWindow(Node root) : base(root.Window(Texts.GACHA_ODDS, WindowSize.Small))
    {
        // Started sets its height to that of the rows plus Sizes.Wide, but to no more than
        // MostHeight. With 500 it stays at 400 and the rest is scrolled.
        _room = Window.Body.Column("BG");
        _rows = _room.ScrollColumn("ScrollView", 0);
        Window.OnClose.Add(Close);
    }

    public Action? onClosed;

    /// <summary>Does nothing for a gacha without odds.</summary>
    public static void CreateWindow(Node? parent, ItemGachaDataSet? data, Action? onClosed)
    {
        // When the text is missing or empty, or no window comes back, nothing is opened and
        // onClosed is never invoked.
        if (data is { m_gachaDescription.Length: > 0 }
            && ZQUITools.OpenPrefab(parent, Template.Find(Path), once: true, relayDepth: true, AboveWindows)?.Get<GachaProbabilityWindow>() is { } window)
        {
            window.Init(data.m_gachaDescription);
            window.onClosed = onClosed;
        }
    }

    /// <param name="probabilityText">JSON: "probability" has entries such as "★9:1.5", "detail" a text below them.</param>
    public void Init(string probabilityText)
    {
        // Rows of an earlier Init go first, so it can be called again on the same window.
        _rows.Content.Clear();
        (string odds, string detail) = Read(probabilityText);
        foreach (string entry in odds.Split(','))
        {
            // Both parts must have text, and parts after the second are ignored. "★9:1.5,★8:"
            // gives one row, "★9" with "1.5%", because the second entry has no chance. Empty odds
            // split into one empty entry, which gives no row.
            if (entry.Split(':') is [{ Length: > 0 } rarity, { Length: > 0 } chance, ..])
            {
                Flow row = _rows.Content.Row("Rarity").High(kItemHeight).Grow();
                row.Text("RareText", rarity);
                row.Space();
                row.Text("ProbabilityText", chance + "%");
            }
        }
        if (detail.Length > 0)
        {
            _rows.Content.Paragraph("Label", ItemGachaManager.convertLabelLineBreaks(detail), TextStyle.Small, Tone.Second);
        }
        _rows.ToTop();
    }

    /// <summary>As high as its rows.</summary>
    protected override void Started() => _room.High(Math.Min(_rows.Content.Widget.Height + Sizes.Wide, MostHeight));

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new GachaProbabilityWindow(root)));

    /// <returns>Empty texts when it is not written as it should be.</returns>
    private static (string Odds, string Detail) Read(string text)
    {
        try
        {
            using JsonDocument json = JsonDocument.Parse(text);
            // A member that is missing or is no string counts as empty. TryGetProperty throws on a
            // root that is no object, so the kind of the root is checked below before Member is
            // called. GetString makes a string of its own, which outlives the disposed document.
            string Member(string name) => json.RootElement.TryGetProperty(name, out JsonElement value) && value.ValueKind == JsonValueKind.String
                ? value.GetString()!
                : "";
            return json.RootElement.ValueKind == JsonValueKind.Object ? (Member("probability"), Member("detail")) : ("", "");
        }
        catch (JsonException e)
        {
            Log.Warning($"The odds of a gacha cannot be read: {e.Message}");
            return ("", "");
        }
    }

    private void Close()
    {
        // The callback runs first, while the node of the window is still there.
        onClosed?.Invoke();
        Scene.Destroy(Node);
    }
}
