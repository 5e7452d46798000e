namespace yxMobile;

/// <summary>Each class wears one of the player's sets of clothes: which one, and what it is called.</summary>
public sealed partial class EquipTopControl
{
    private const int SetNameWidth = 230;

    private Button? m_viewChangeButton, m_currentSlotName;
    private DressupSlotList? m_dressupSlotListWindow;

    /// <summary>The set that got a name last.</summary>
    private int _renamedSet;

    public bool isDressupSlotListOpen => m_dressupSlotListWindow?.IsOpen == true;

    private EquipDressupWindowControl DressUp => (EquipDressupWindowControl)_window;

    public void TapDressupSlotButton()
    {
        if (!_window.CheckFocus())
        {
            return;
        }

        m_dressupSlotListWindow ??= DressupSlotList.Create(_window.Node, this);
        m_dressupSlotListWindow.Open(Game.m_myStatus.GetJobLinkSetId(JobId));
    }

    public void TapCloseDressupSlotButton() => m_dressupSlotListWindow?.Close();

    /// <summary>The chosen class wears another set.</summary>
    public void TapChangeDressupSlotButton(int id)
    {
        if (!Game.m_myStatus.isActable())
        {
            return;
        }

        if (Game.m_myStatus.GetJobLinkSetId(JobId) != id)
        {
            Requests.clientJobLinkSetCheangeRequest(JobId, id);
            SetDressupSlotCurrentName(id);
            DressUp.ShowCommunication(EquipDressupWindowControl.SendType.ChangeSlot);
        }

        TapCloseDressupSlotButton();
    }

    public void ChangeNameDressupSlot(int id, string name)
    {
        Requests.clientDressUpLinkSetNameCheangeResult(id, name);
        SetDressupSlotCurrentName(id, name);
        _renamedSet = id;
        DressUp.ShowCommunication(EquipDressupWindowControl.SendType.ChangeSlotName);
    }

    /// <summary>The keys go on from the set that has just been renamed.</summary>
    public void SetForcusDressupSlotFromLastFocus() => m_dressupSlotListWindow?.Focus(_renamedSet);

    /// <summary>Marks the set that is worn.</summary>
    public void SetDressupSlotListFlash(int linkSetId) => m_dressupSlotListWindow?.Mark(linkSetId);

    public void SetDressupSlotCurrentName(int linkSetId) => SetCurrentSlotName(DressupSlotList.NameOf(linkSetId));

    /// <param name="name">A new one, which the server has not confirmed yet. It only shows for the set that is worn.</param>
    public void SetDressupSlotCurrentName(int linkSetId, string name)
    {
        if (linkSetId == Game.m_myStatus.GetJobLinkSetId(JobId))
        {
            SetCurrentSlotName(name);
        }
    }

    public void SetCurrentSlotName(string name) => m_currentSlotName?.SetText(name);

    public void OnClickDressupViewChange()
    {
        if (!isDressupSlotListOpen)
        {
            ChangeDressupViewMode();
            makeList();
        }
    }

    /// <summary>From the items that count to the looks, and back.</summary>
    public void ChangeDressupViewMode()
    {
        m_dressupViewList = IsAppearanceViewList ? DressupViewList.Main : DressupViewList.Appearance;
        m_viewChangeButton!.SetText(IsAppearanceViewList ? Texts.MES_INDEX_EQUIP_APPEARANCE_TITLE : Texts.MES_INDEX_EQUIP_STATUS_TITLE);
        DressUp.OnChangedDressupViewMode();
    }

    private void BuildSetBar(Flow bar)
    {
        m_viewChangeButton = bar.Button("ViewChange", Texts.MES_INDEX_EQUIP_STATUS_TITLE, icon: "glyph_swap-horizontal", height: Sizes.SmallButton);
        m_viewChangeButton.OnClick.Add(() => DressUp.OnClickDressupViewChange());
        m_currentSlotName = bar.Button("SetName", "", icon: "glyph_tshirt-crew", height: Sizes.SmallButton).Wide(SetNameWidth);
        m_currentSlotName.OnClick.Add(TapDressupSlotButton);
    }
}
