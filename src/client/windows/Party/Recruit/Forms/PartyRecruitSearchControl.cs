/*
 * Builds the search form around one filter record, value, which RecruitFields edits in place. The
 * record starts from the manager's defaults, overlaid with the last filter if there is one. Both
 * footer buttons go through Finish, which closes the form and reports the record with the chosen
 * way of searching; closing the window otherwise reports nothing.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The form in which a player says what kind of party to look for.</summary>
public sealed class PartyRecruitSearchControl : WindowView
{
    public const string Path = "Party/PartyRecruitSearchWindow";

    private static readonly WindowSize s_size = new(820, 0);

    private readonly RecruitFields _fields;

    private PartyRecruitSearchControl(Node root) : base(root.Window(Texts.MES_INDEX_PT_RECRUIT_WINDOW_TITLE_SEARCH, s_size, "sign_search"))
    {
        PartyRecruitManager? recruits = Game.m_partyRecruitManager;
        value = recruits?.createSearchRecruitInfo() ?? new();
        if (recruits?.m_listFilter is { } filter)
        {
            (int least, int most) = (value.m_lvFilterMin, value.m_lvFilterMax);
            value.copySearchFrom(filter);
            // The copy has overwritten the levels, so a filter with a highest level of 0 would
            // open the form with an empty range. The defaults saved before the copy go back in.
            if (filter.m_lvFilterMax == 0)
            {
                (value.m_lvFilterMin, value.m_lvFilterMax) = (least, most); // a search by name has no levels
            }
        }
        // This comes last because RecruitFields fills itself from the record at once. Without an
        // own level the range can be set freely.
        _fields = new(Window.Body, value, offersAny: true, ownLevel: null);
        Window.Footer.Button("ByName", Texts.MES_INDEX_PT_RECRUIT_SEARCH_BY_NAME_BTN_LABEL).OnClick.Add(() => Finish(byName: true));
        Window.Footer.Button("ByCondition", Texts.MES_INDEX_PT_RECRUIT_SEARCH_BY_CONDITION_BTN_LABEL, ButtonKind.Yes).OnClick.Add(() => Finish(byName: false));
        Window.OnClose.Add(() => Scene.Destroy(root));
    }

    /// <summary>The form has closed. True: the player rather looks for a name.</summary>
    public event Action<PartyRecruitFilterInfo, bool>? Finished;

    public PartyRecruitFilterInfo value { get; }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new PartyRecruitSearchControl(root)));

    protected override void Frame() => _fields.Proceed();

    private void Finish(bool byName)
    {
        // The form goes before the event is raised, so a handler can open another window in its
        // place.
        Scene.Destroy(Node);
        Finished?.Invoke(value, byName);
    }
}
