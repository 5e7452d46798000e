using yxMobile;
using Guide = yxMobile.EasyMoveNaviControl.Type;

namespace Scenes.Menu;

/// <summary>The lessons for pads and for touch, and the icon that announces a feature.</summary>
public sealed class GuideOverlaysDemo : Demo
{
    public override void Build()
    {
        SharedState.MakeObjects();
        Guide[] lessons = [Guide.Move_Xbox, Guide.Zoom_PS4, Guide.MenuGroup_SW, Guide.Cursor, Guide.Move3, Guide.Zoom, Guide.RudizuCamera];
        foreach (Guide type in lessons)
        {
            Step($"{type}", () => Open(EasyMoveNaviControl.Path).Get<EasyMoveNaviControl>()!.init(type, "", helpmode: false));
        }
        Step("both halves", static () => Open(RudIzuNaviControl.Path));
        Step("icon", static () =>
        {
            MenuNaviIcon icon = Open(MenuNaviIcon.Path).Get<MenuNaviIcon>()!;
            icon.iconSpriteName = "MENU_ICON_PARTY_WANTED";
            icon.SetNameSprite("RED_NAME_PARTY_WANTED");
        });
    }

    private static Node Open(string template)
    {
        Sample.OpenOverLand();
        return GuideOverlays.Open(template)!;
    }
}
