/*
 * Shows the sign-in screen over the loading background, first plain, then with a pad, then with
 * the pad taken away.
 */
using yxMobile;

namespace Scenes.Frontend;

/// <summary>The first screen in each language over the living landscape, with keys and with a pad.</summary>
public sealed class SignInDemo : Demo
{
    public override void Build()
    {
        SharedState.MakeObjects();
        Step("open", () =>
        {
            Sample.Show("AccountAuthMirel");
            ZQUITools.OpenPrefab(UiRoot.Current!.Node, Template.Find(LoadingBackground.Path));
        });
        Step("pad", static () =>
        {
            InputPoller.RegisterToolkitCameraEvent();
            RawInput.InjectPad(GamePadKind.Xbox);
            // Lets the poller take in the new pad before the screen is built again. The scheme and
            // the focus come last, since "Guest" has to exist before it can be found.
            InputPoller.UpdateEvent();
            Sample.Show("AccountAuthMirel");
            ZQUITools.OpenPrefab(UiRoot.Current!.Node, Template.Find(LoadingBackground.Path));
            EventCamera.Scheme = Scheme.Controller;
            EventCamera.Hovered = Scene.Find("Guest");
        });
        Step("without pad", static () => RawInput.Reset());
    }
}
