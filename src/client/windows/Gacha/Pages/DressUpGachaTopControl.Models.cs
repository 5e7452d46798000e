/*
 * Has the characters built and attaches them to two previews: m_charaView for those of the gacha,
 * m_lineupView for the player's own. SetupModelsOnce does the first build once the game mode
 * allows it, and SetupViewModel does the later ones or just switches between the previews. Turn
 * changes the character and keeps its number and title in step. m_setuped tells whether a finished
 * setup stands.
 */
using static yxMobile.DressUpGachaTopControl.ViewMode;

namespace yxMobile;

/// <summary>The characters on the first page: those of the gacha, and the player's own that tries prizes on.</summary>
public sealed partial class DressUpGachaTopControl
{
    /// <summary>
    /// Filled by CreateCharaView, which has to run before a setup or a turn writes to them.
    /// </summary>
    private Label _changeModelLabel = null!, _modelTitle = null!;
    /// <summary>
    /// True from the end of SetupViewModel until DetachModels; while it is true, SetupModelsOnce
    /// builds nothing.
    /// </summary>
    private bool m_setuped;

    /// <summary>The game is where characters can be built.</summary>
    private static bool CanBuildModels => Game.getGameMode() switch
    {
        GameDataSet.GAMEMODE.MAIN => true,
        GameDataSet.GAMEMODE.CHARASEL2 =>
            CharacterSelect.m_mode == ModeCharaSel2.CHRSEL_MODE.SELECT,
        _ => false,
    };

    /// <param name="createModel">Builds them anew; else only the right one is shown.</param>
    public void SetupViewModel(bool createModel)
    {
        // Nothing has been built yet, so there is nothing to switch to.
        if (!createModel && !m_setuped)
        {
            return;
        }
        if (createModel)
        {
            // The previews let go of the old characters before these are replaced below.
            DetachModels();
            // One of the two kinds is enough: a gacha without characters of its own may still have
            // the player's.
            if (Gachas.isCreatedViewModel() || Gachas.isCreatedViewModelMine(ItemGachaManager.MineModelType.Prize))
            {
                Gachas.recreateViewModel(nameof(DressUpGachaTopControl));
            }
            else
            {
                Gachas.createViewModel(nameof(DressUpGachaTopControl));
            }
        }
        // At most one preview is on; in a view mode other than these two, both are off.
        m_lineupView.EnableCharaView(m_viewMode == LineupView);
        m_charaView.EnableCharaView(m_viewMode == CharaView);
        if (m_viewMode == CharaView)
        {
            // A setup in this view goes back to the first character, which matches the number
            // written below.
            changeViewModel(0);
            m_charaView.ResetCharaViewPosition();
        }
        else if (m_viewMode == LineupView)
        {
            changeViewModelMine();
            m_lineupView.ResetCharaViewPosition();
        }
        SetChangeModelButtonText(0);
        SetCharaModelTitle();
        m_setuped = true;
    }

    /// <summary>Without characters of the gacha, the player's own stands there.</summary>
    public void changeViewModel(int index)
    {
        if (Gachas.getViewModelCount() > 0)
        {
            Gachas.setCurrentViewModelIndex(index);
            m_charaView.Preview.Attach(Gachas.getCurrentViewModel());
        }
        else
        {
            m_charaView.Preview.Attach(Gachas.getViewModelMine(ItemGachaManager.MineModelType.Prize));
        }
    }

    public void changeViewModelMine() => m_lineupView.Preview.Attach(Gachas.getViewModelMine(ItemGachaManager.MineModelType.Prize));

    [Spare]
    public void changeViewModelTop() => changeViewModel(Gachas.getCurrentViewModelIndex());

    public void ChangeFirstModel() => Turn(0);

    public void ChangeNextModel()
    {
        if (Gachas.getViewModelCount() > 0)
        {
            // Wraps around: with 3 characters, index 2 leads to (2 + 1) % 3 = 0. The count is
            // checked first because a remainder by zero throws.
            Turn((Gachas.getCurrentViewModelIndex() + 1) % Gachas.getViewModelCount());
        }
    }

    /// <summary>
    /// The index counts from 0 and the label from 1: index 0 of 3 reads "1 / 3".
    /// </summary>
    public void SetChangeModelButtonText(int index) => _changeModelLabel.Text = $"{index + 1} / {Gachas.getViewModelCount()}";

    public void SetCharaModelTitle() => _modelTitle.Text = Gachas.getViewModelInfo(Gachas.getCurrentViewModelIndex())?.m_title ?? "";

    public void ResetCharaView()
    {
        m_lineupView.ResetCharaViewPosition();
        m_lineupView.ChangeViewMode(m_gachaType == ItemGachaManager.GachaType.SPECIAL
            ? GachaPrizeListViewControl.ViewMode.STATUS
            : GachaPrizeListViewControl.ViewMode.CHARA3D);
        // Both previews end up off; SetupViewModel turns on the one that fits m_viewMode.
        m_lineupView.EnableCharaView(false);
        m_charaView.ResetCharaViewPosition();
        m_charaView.EnableCharaView(false);
    }

    private GachaChara3DView CreateCharaView()
    {
        Flow column = _views.Column("CharaView", Sizes.Small).On(Ground.Paper);
        // The preview gets what is left of the view: the width less a margin on both sides, the
        // height less the padding at top and bottom, the row with the button and the gap above it.
        GachaPreview preview = GachaPreview.Create(column, "Characters", ViewWidth - 2 * Sizes.Group,
            ViewHeight - 2 * Sizes.PanelInside - Sizes.SmallButton - Sizes.Small);
        Flow row = column.Row("Model");
        _modelTitle = row.Text("Title", style: TextStyle.Title, tone: Tone.Title).Grow();
        _changeModelLabel = row.Text("Number", tone: Tone.Second);
        Button next = row.IconButton("NextModel", "glyph_refresh", size: Sizes.SmallButton);
        GachaChara3DView view = column.Node.Add(new GachaChara3DView { m_owner = this, Preview = preview });
        next.OnClick.Add(view.OnChangeNextModel);
        return view;
    }

    private void Turn(int index)
    {
        if (Gachas.getViewModelCount() > 0)
        {
            changeViewModel(index);
            SetChangeModelButtonText(index);
            SetCharaModelTitle();
        }
    }

    private void SetupModelsOnce()
    {
        // Can be called again and again: it waits while characters cannot be built and stops after
        // the first setup.
        if (!m_setuped && CanBuildModels)
        {
            SetupViewModel(createModel: true);
        }
    }

    private void DetachModels()
    {
        m_lineupView.Preview.Renderer.DetachModel();
        m_charaView.Preview.Renderer.DetachModel();
        // Cleared with the detaching, so a build that fails halfway does not count as set up.
        m_setuped = false;
    }
}
