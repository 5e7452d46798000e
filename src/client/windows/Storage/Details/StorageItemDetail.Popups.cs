/*
 * Opens the three windows over the item details and hands pad and keyboard keys to the matching
 * actions. Each window is created under m_popupRoot, kept in its field and then given its data.
 * Whether one is open is asked of the window through Live(), so the fields are not cleared on
 * closing, and a second tap opens no second window.
 */
namespace yxMobile;

/// <summary>What opens over the details: the skill, the potential and the extra values of reinforcement.</summary>
public sealed partial class StorageItemDetail
{
    private SkillInfoWindow? _skillWindow;
    private PotentialDialog? _potentialDialog;
    private ReinforceAdditionalParamListWindow? _additionalWindow;

    public bool IsOpenSkillInfoWindow => _skillWindow.Live();

    public bool IsOpenPotential => _potentialDialog.Live();

    public bool isOpenAdditionalParam => _additionalWindow.Live();

    public void TapSkillButton()
    {
        // A key press reaches this method as well as a tap, so the state of the button is tested
        // here.
        if (_skill.IsEnabled && m_bItemDetail && !IsOpenSkillInfoWindow)
        {
            ControlSounds.Play(CSEManager.JoyConSE.Select);
            _skillWindow = Popups.Open<SkillInfoWindow>(m_popupRoot, SkillInfoWindow.Path, Sizes.WindowDepth);
            // Shows the first displayed skill only; an enabled button must therefore mean that
            // there is an item with at least one.
            _skillWindow.Init(m_selectedItemDataSet!.m_dispSkillId[0], finished: null);
        }
    }

    public void CloseSkillInfoWindow()
    {
        if (IsOpenSkillInfoWindow)
        {
            // Goes through the window's own close handler instead of removing it from outside.
            _skillWindow!.OnClickedCloseButton();
        }
    }

    public void OnClickPotential()
    {
        if (_potential.IsEnabled && m_selectedItemDataSet is { } item && !IsOpenPotential)
        {
            ControlSounds.Play(CSEManager.JoyConSE.Select);
            _potentialDialog = Popups.Open<PotentialDialog>(m_popupRoot, PotentialDialog.Path, Sizes.WindowDepth);
            // The dialog gets OnClosePotential as its callback; the Live() test there makes a call
            // after the dialog is gone harmless.
            _potentialDialog.SetParam(item, OnClosePotential);
        }
    }

    public void OnClosePotential()
    {
        if (IsOpenPotential)
        {
            _potentialDialog!.Dispose();
        }
    }

    public void OnClickAdditional()
    {
        if (m_selectedItemDataSet is { } item && !isOpenAdditionalParam)
        {
            _additionalWindow = Popups.Open<ReinforceAdditionalParamListWindow>(m_popupRoot, ReinforceAdditionalParamListWindow.Path,
                Sizes.WindowDepth);
            _additionalWindow.Init(item);
            // Nothing in the details has to be updated when this window ends.
            _additionalWindow.SetResultEndCallback(static () => { });
        }
    }

    /// <summary>The keys that no control has. The window on top takes the others by itself.</summary>
    public void TakeKeys(MultiKeyInput keys)
    {
        // Without the focus no key is acted on, so keys meant for a window on top do not also work
        // the details below.
        if (!CheckFocus())
        {
            return;
        }

        // One action at most for each call: the first match wins, so with PAD_NORTH and PAD_R1
        // together only the skill opens.
        if (keys.oneCheckKey(DisplayKeyCode.PAD_NORTH))
        {
            TapSkillButton();
        }
        else if (keys.oneCheckKey(DisplayKeyCode.PAD_R2))
        {
            TapDetail2Button();
        }
        else if (keys.oneCheckKey(DisplayKeyCode.PAD_L2))
        {
            OnClickPotential();
        }
        else if (keys.oneCheckKey(DisplayKeyCode.PAD_L1) || keys.oneCheckKey(DisplayKeyCode.KEY_Q))
        {
            OnTapLeftArrow();
        }
        else if (keys.oneCheckKey(DisplayKeyCode.PAD_R1) || keys.oneCheckKey(DisplayKeyCode.KEY_E))
        {
            OnTapRightArrow();
        }
    }
}
