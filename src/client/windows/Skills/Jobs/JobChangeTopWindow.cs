/*
 * Shows the classes that the job change layer hands over in ShowJobs, and under them the
 * exposition of the row that the player points at. Each row carries its index, and only that index
 * goes back to the layer: to SelectJob on a pick, to GetSelectedJob for the text. Back and close
 * both end in JobListBackButton, where the toMenu flag tells them apart.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The classes, each with its level; below them a line about the one that the player points at.</summary>
public sealed class JobChangeTopWindow : WindowView
{
    public const string Path = "prefabs/orvLUMO/JobChange/JobChangeTopWindow";

    private const int AboutHeight = 84;

    private readonly ItemList<(int Index, CJobChangeWindow.JobListDataSet Job)> _list;
    private readonly Label _about;
    private readonly WaitingFlame _preparing;

    /// <summary>The row that keys came to last.</summary>
    private int m_currentIndex = -1;

    private JobChangeTopWindow(Node root) : base(root.Window(Texts.JOB_CHANGE_TITLE, WindowSize.Medium, "sign_attack"))
    {
        _list = Window.Body.List<(int Index, CJobChangeWindow.JobListDataSet Job)>("Jobs", row => row.Node.Add(new JobChangeJobItem(this, row)).SetParam, Sizes.Row);
        _list.EmptyText = "";
        _list.Picked += static entry => Layer.SelectJob(entry.Index);
        _about = Window.Body.Column("About").On(Ground.Paper).High(AboutHeight).Paragraph("Text");
        _preparing = Window.Body.Node.Waiting(depth: Window.Body.Depth);
        Window.HasBack = true;
        Window.OnBack.Add(TapBackButton);
        Window.OnClose.Add(TapCloseButton);
    }

    private static CJobChangeWindow Layer => Game.m_jobChangeWindow;

    /// <param name="enable">The list has not come yet.</param>
    public void EnablePreparingWindow(bool enable) => _preparing.Node.Active = enable;

    public void ShowJobs(List<CJobChangeWindow.JobListDataSet> jobs, int selected)
    {
        _list.Show([.. jobs.Index()], chosen: -1);
        // With an empty list the index and the text stay as they were, and no row is asked to take
        // the keys.
        if (jobs.Count > 0)
        {
            m_currentIndex = selected;
            ShowDescription(selected);
            // Reads m_currentIndex, so the index has to be set before this call.
            UpdateCurrentArrowInJobList();
        }
    }

    public void UpdateCurrentArrowInJobList() => _list.GiveKeys(m_currentIndex);

    public void TapBackButton() => Layer.JobListBackButton(toMenu: true);

    public void TapCloseButton() => Layer.JobListBackButton(toMenu: false);

    internal void ShowDescription(int index)
    {
        m_currentIndex = index;
        // When the layer has no job at this index, null goes into the conversion instead of a
        // text.
        _about.Text = FormatTextCodeToUICode.ConvertToUICode(Layer.GetSelectedJob(index)?.m_exposition);
    }

    /// <summary>
    /// Runs when the module is loaded, so the template is known under Path before a layer opens it.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new JobChangeTopWindow(root)));
}
