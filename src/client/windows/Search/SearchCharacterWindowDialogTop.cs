/*
 * Builds the first search page in its constructor: a name field, a grid of classes, a row of
 * purposes and two buttons. SetUp then fills the class and purpose choices and connects them, the
 * name field and the search button to the listener. It adds rows and handlers without clearing
 * earlier ones, so it belongs once to each page. The choices live only as highlights here; the
 * listener is told of each pick.
 */
namespace yxMobile;

/// <summary>The first page of the search: a name, a class, a purpose.</summary>
public sealed class SearchCharacterWindowDialogTop
{
    private const int LongestName = 16, Columns = 4, CellWidth = 210;

    private readonly Flow _page, JobIconGrid, _types;
    private readonly TextInput InputNameFilter;
    private readonly Button _search;
    private readonly List<SearchCharacterJobFilterSelection> _jobs = [];

    public SearchCharacterWindowDialogTop(Flow page)
    {
        _page = page;
        InputNameFilter = page.Row("NameRow").TextField("Name", Texts.SEARCH_ENTER_NAME, LongestName);
        page.Text("ClassCaption", Texts.SEARCH_CHOOSE_CLASS, tone: Tone.Second);
        JobIconGrid = page.Grid(Columns, "Classes", Sizes.Small);
        page.Text("TypeCaption", Texts.SEARCH_CHOOSE_PURPOSE, tone: Tone.Second);
        _types = page.Row("Types", Sizes.Group);
        page.Space();
        Flow foot = page.Row("Foot", Sizes.BetweenButtons);
        OpenMySettingButton = foot.Button("MyProfile", Texts.SEARCH_MY_PROFILE, icon: "glyph_account");
        foot.Space();
        _search = foot.Button("Search", Texts.SEARCH_START, ButtonKind.Yes, "glyph_magnify");
    }

    public Button OpenMySettingButton { get; }

    public void SetUp(IEnumerable<SearchCharacterWindow.JobFilterSetting> jobs, IEnumerable<string> types, SearchCharacterWindow.IEventListener listener)
    {
        foreach (SearchCharacterWindow.JobFilterSetting job in jobs)
        {
            _jobs.Add(new(JobIconGrid, CellWidth, job, name =>
            {
                // Compares names over the whole list, so picking one class clears the others; two
                // jobs with the same name would light up together.
                _jobs.ForEach(one => one.IsSelected = one.Name == name);
                listener.OnSelectedSearchJobName(name);
            }));
        }

        // Needs at least one job, since the index throws on an empty list; First() below asks the
        // same of the purposes.
        _jobs[0].IsSelected = true;
        SearchCharacterTypeFilterSelection.AddAll(_types, types, listener.OnSelectedSearchFlag).First().IsSelected = true;
        InputNameFilter.OnSubmit.Add(() => listener.OnInputTextResult(InputNameFilter.Value));
        _search.OnClick.Add(() =>
        {
            // Hands over the name before the search starts, so text typed but never submitted
            // still counts.
            listener.OnInputTextResult(InputNameFilter.Value);
            listener.OnExecute();
        });
    }

    public void SetShown(bool shown) => _page.SetShown(shown);
}
