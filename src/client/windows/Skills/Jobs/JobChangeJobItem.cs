/*
 * Shows one class as a row of the top window's list and tells that window when the row gains hover
 * or focus. The constructor lays out the parts once; SetParam fills them and can run again for
 * another class, since it sets what is hidden as well as what is shown. Index keeps the position
 * that is passed to ShowDescription.
 */
namespace yxMobile;

/// <summary>One class of the list: its level, or that it cannot be taken up yet.</summary>
public sealed class JobChangeJobItem : Behaviour
{
    private const int LevelWidth = 90, RankWidth = 200;

    private readonly JobChangeTopWindow _owner;
    private readonly Sprite _icon;
    private readonly Label _name, _level, _rank, _locked, _present;

    internal JobChangeJobItem(JobChangeTopWindow owner, Flow row)
    {
        _owner = owner;
        _icon = row.Icon("Icon");
        _name = row.Text("Name", style: TextStyle.Button).Grow();
        _present = row.Badge("Present", Texts.JOB_CHANGE_PRESENT, Tones.Yes);
        _locked = row.Text("Locked", Texts.JOB_CHANGE_LOCKED, TextStyle.Small, Tone.Bad);
        _level = row.Text("Level").Wide(LevelWidth);
        _rank = row.Text("Rank", style: TextStyle.Small, tone: Tone.Second).Wide(RankWidth);
    }

    public int Index { get; private set; } = -1;

    public void SetParam((int Index, CJobChangeWindow.JobListDataSet Job) entry)
    {
        (Index, CJobChangeWindow.JobListDataSet job) = entry;
        // The class id is the index into the icon names; an id outside them takes the first icon.
        _icon.SpriteName = SkillSphereController.ClassIconSpriteName.ElementAtOrDefault(job.m_id) ?? SkillSphereController.ClassIconSpriteName[0];
        _name.Text = job.m_name;
        _level.Text = $"Lv {job.m_level}";
        _rank.Text = Texts.SKILLTREE_RANK.Replace("<RANK>", $"{job.m_skillRank}");
        // The label's parent is switched, so that the badge goes as a whole and not just its text.
        _present.Node.Parent!.Active = job.m_id == Game.m_myClass;
        _locked.SetShown(!job.m_isChanged);
        _level.SetShown(job.m_isChanged);
        _rank.SetShown(job.m_isChanged);
        _name.Toned(job.m_isChanged ? Tone.Main : Tone.Disabled);
    }

    public void OnHover(bool over) => OnFocusNavigate(over);

    public void OnFocusNavigate(bool isFocus)
    {
        // Index is -1 until SetParam has run, so an unfilled row reports nothing.
        if (isFocus && Index >= 0)
        {
            _owner.ShowDescription(Index);
        }
    }
}
