using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The search for players: what to look for, who was found, and the own profile. It decides nothing: its logic hears every event.</summary>
public sealed partial class SearchCharacterWindow : WindowView, PlayerAccountListItem.IEventListener
{
    public const string Path = "Search/SearchCharacterWindow";

    private const int RowHeight = 76;

    private readonly SearchCharacterWindowDialogTop m_topDialog;
    private readonly Flow m_resultDialog;
    private readonly ItemList<int> m_vrWrapContent;
    private IEventListener m_listener = null!;
    private SearchCharacterWindowDialogEdit? m_editDialog;
    private CommonMessageDialog? m_dialog;
    private string[] _titles = [];

    /// <summary>The profile was sent: once the server has it, the dialog closes.</summary>
    private bool m_bEditDialogCloseFlag;

    private SearchCharacterWindow(Node root) : base(root.Window(Texts.MES_INDEX_SP_02525, WindowSize.Medium, "BT_CMN_MENUSEARCH"))
    {
        Flow pages = Window.Body.Pile("Pages").Grow();
        m_topDialog = new(pages.Column("Top", Sizes.Wide).Grow());
        m_resultDialog = pages.Column("Result").Grow();
        m_vrWrapContent = m_resultDialog.List<int>("Players", row =>
        {
            var player = new SearchCharacterWindowPlayerListItem(row) { Owner = this };
            return index =>
            {
                player.SetClickEvent(() => OnClickedItem(player, index));
                m_listener.OnUpdateWindowListItem(player, index);
            };
        }, RowHeight);
        m_resultDialog.SetShown(false);
        Window.HasBack = true;
    }

    /// <summary>Hears what the player does.</summary>
    public interface IEventListener
    {
        void OnBack();

        void OnClose();

        /// <summary>Search, or save the profile.</summary>
        void OnExecute();

        void OnClickedWindowListItem(int index, string title);

        /// <summary>A row wants to be filled.</summary>
        void OnUpdateWindowListItem(SearchCharacterWindowPlayerListItem row, int index);

        void OnInputTextResult(string text);

        void OnSelectedSearchJobName(string jobName);

        void OnSelectedSearchFlag(string flagName);

        void OnSelectedSearchJobNameEdit(string jobName);
    }

    public void SetUp(IReadOnlyList<JobFilterSetting> jobFilterSettings, IReadOnlyDictionary<string, int> flagFilterValues, IEventListener listener)
    {
        m_listener = listener;
        m_topDialog.SetUp(jobFilterSettings, flagFilterValues.Keys, listener);
        m_topDialog.OpenMySettingButton.OnClick.Add(() => Game.m_SearchCharacter.openWindowEdit());
        Window.OnBack.Set(listener.OnBack);
        Window.OnClose.Set(listener.OnClose);
    }

    /// <summary>What to search for.</summary>
    public void UpdateTopMenu()
    {
        CloseDialog();
        ShowPage(isResult: false);
    }

    public void ResetContents() => CloseDialog();

    /// <summary>One row for each title; the listener fills them. The same list stays where it is scrolled to.</summary>
    public void UpdateResultContents(string[] titles)
    {
        bool isSame = m_resultDialog.Node.Active && titles.AsSpan().SequenceEqual(_titles);
        _titles = titles;
        ShowPage(isResult: true);
        if (isSame)
        {
            m_vrWrapContent.Refresh();
        }
        else
        {
            m_vrWrapContent.Show([.. Enumerable.Range(0, titles.Length)]);
            m_vrWrapContent.Node.GetBelow<ZQUIKeyNavigation>()?.SetFocus();
        }
    }

    /// <summary>Opens the own profile, shows a new text in it, or closes it after it was saved.</summary>
    public void UpdateTopEditMenu(IReadOnlyDictionary<string, int> flagFilterValues, string message, string flagName)
    {
        if (m_editDialog is null)
        {
            m_bEditDialogCloseFlag = false;
            m_editDialog = Popups.Open<SearchCharacterWindowDialogEdit>(Node, SearchCharacterWindowDialogEdit.Path, Sizes.WindowDepth);
            m_editDialog.SetUp(flagFilterValues.Keys, message, flagName, m_listener);
            m_editDialog.OnSave.Add(() =>
            {
                m_bEditDialogCloseFlag = true;
                m_listener.OnExecute();
            });
            m_editDialog.OnCancel.Add(CloseEditDialog);
        }
        else if (m_bEditDialogCloseFlag)
        {
            CloseEditDialog();
        }
        else
        {
            m_editDialog.Message = message;
        }
    }

    /// <summary>The profile stays open, so that the player can try again.</summary>
    public void TellSaveFailed(string message)
    {
        m_bEditDialogCloseFlag = false;
        OpenDialog(message, canClose: true);
    }

    /// <param name="canClose">By a tap.</param>
    public void OpenDialog(string message, bool canClose)
    {
        CloseDialog();
        m_dialog = CommonMessageDialog.CreateWindow(Sizes.WindowDepth * 2, Node);
        m_dialog.enableClick = canClose;
        if (canClose)
        {
            m_dialog.AddMaskClickedAction(m_dialog.Close);
            m_dialog.ShowHint();
        }
        m_dialog.SetMessage(message);
        m_dialog.AddFinishAction(() => m_dialog = null);
    }

    public void CloseDialog()
    {
        ZQUITools.DestroyGameObject(m_dialog);
        m_dialog = null;
    }

    public bool IsOpenDialog() => m_dialog.Live();

    [Spare]
    public string? GetDialogMessage() => m_dialog?.message;

    public void OpenStatusWindow(int nCharacterID, bool isBlocked, bool isOnline) =>
        Game.openPlayerStatusWindow(nCharacterID, forcedOffline: false);

    public void OpenPartyInvitaion(int nCharacterID, string characterName, string characterNameId)
    {
        CPartyInviteWindow invitation = Game.m_partyInviteWindow;
        invitation.SetTargetCharacterId(nCharacterID, characterName);
        Game.changeExclusiveLayer(invitation, invitation.getType(), modeChange: true, param: 0);
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new SearchCharacterWindow(root)));

    private void ShowPage(bool isResult)
    {
        m_topDialog.SetShown(!isResult);
        m_resultDialog.SetShown(isResult);
        Window.Title!.Text = isResult ? Texts.MES_INDEX_SEARCH_CHARACTER_WINDOW_RESULT : Texts.MES_INDEX_SP_02525;
    }

    /// <summary>The menu of a row is what there is to do with the player; when it closes, the list goes on.</summary>
    private void OnClickedItem(SearchCharacterWindowPlayerListItem player, int index)
    {
        m_listener.OnClickedWindowListItem(index, player.DisplayName);
        player.OpenMenu(Node, Sizes.WindowDepth).Closed = () =>
        {
            m_vrWrapContent.Chosen = -1;
            m_listener.OnBack();
        };
    }

    private void CloseEditDialog()
    {
        ZQUITools.DestroyGameObject(m_editDialog);
        m_editDialog = null;
        m_listener.OnBack();
    }

    /// <summary>A class that one can search for.</summary>
    /// <param name="m_filterValue">Its bit, for the server.</param>
    public sealed record JobFilterSetting(int m_filterValue, string m_titleName, string m_spriteName);
}
