using System.Collections;
using System.Globalization;

namespace yxMobile;

/// <summary>Shows on the start screens which build this is.</summary>
public sealed class BuildVersionInfoControl : Behaviour
{
    private const string VersionFile = "build_version.txt";

    /// <summary>Empty until it is composed.</summary>
    public static string ms_dispVersion = "";

    public Label? m_label;

    private bool m_loaded;
    private string m_buildHashText = "";
    private string m_buildVersionText = "";

    public bool isShowMode => Services.Find<GameDataSet>(INSTANCEID.GAMEDATASET) is { } game && m_loaded && game.getGameMode() is GameDataSet.GAMEMODE.GRAPHICTITLE or GameDataSet.GAMEMODE.TITLE
        or GameDataSet.GAMEMODE.NEWS or GameDataSet.GAMEMODE.CHARASEL2 or GameDataSet.GAMEMODE.CONNECT_ACCOUNT;

    public void LoadVersionText() => Run(Load());

    protected override void Started()
    {
        m_label ??= Node.Get<Label>();
        if (m_label.Live())
        {
            m_label.Text = "";
        }
        LoadVersionText();
    }

    protected override void Frame()
    {
        if (m_label.Live())
        {
            m_label.Enabled = isShowMode;
            m_label.Text = ms_dispVersion;
        }
    }

    private IEnumerator Load()
    {
        if (m_loaded)
        {
            yield break;
        }
        (m_buildHashText, m_buildVersionText) = ("hash", "build ver");
        Task<string> file = File.ReadAllTextAsync(Path.Combine(AppContext.BaseDirectory, VersionFile));
        while (!file.IsCompleted)
        {
            yield return null;
        }
        if (file.IsCompletedSuccessfully)
        {
            Read(file.Result);
        }
        else
        {
            Log.Warning($"{VersionFile} {file.Exception?.GetBaseException().Message}");
        }
        ms_dispVersion = $"{App.Version}-{m_buildVersionText}/{m_buildHashText}";
        m_loaded = true;
    }

    /// <summary>The first line that is no comment: the hash, a blank, date and time.</summary>
    private void Read(string text)
    {
        if (text.Split(['\r', '\n'], StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)
            .FirstOrDefault(static line => line[0] != '#') is not { } first)
        {
            return;
        }
        string[] parts = first.Split(' ', 2);
        m_buildHashText = parts[0];
        m_buildVersionText = parts.Length > 1 && DateTime.TryParse(parts[1], CultureInfo.InvariantCulture, out DateTime date)
            ? date.ToString("yyyyMMdd_HHmmss", CultureInfo.InvariantCulture) : "";
    }
}
