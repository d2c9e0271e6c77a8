/*
 * Opens the character screen in helper mode and closes it again. Create must come first;
 * ShowFixedMember then fills the screen for a guest, and Remove hides and destroys its root.
 */
namespace Veylorn;

/// <summary>The character screen for somebody who is only lent to the player.</summary>
static class HelperCharaInfo
{
    /// <param name="parent">Gets "OnClickExit".</param>
    public static CharaInfo Create(SceneObject parent, SceneObject? root3D, PanelCommonMenu? commonMenu)
    {
        var info = CharaInfo.Create(parent)!;
        info.Initialize(World.Find<UiCamera>()!.Camera, parent, CharaInfo.SideMenuType.Helper, root3D!, commonMenu);
        return info;
    }

    public static void ShowFixedMember(this CharaInfo info, FixedHelperData member)
    {
        info.Show(member);
        info.SetFixedHelperInfo();
        // Both values must be above zero: hp 500 with atk 0 shows no buddy.
        if (member.buddy_data is { hp: > 0, atk: > 0 } buddy)
            info.SetSPBuddyHelperInfo(buddy.hp, buddy.atk);
    }

    public static void Remove(this CharaInfo info)
    {
        info.CharaInfoRoot.Active = false;
        info.CharaInfoRoot.Destroy();
    }
}
