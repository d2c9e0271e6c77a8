/*
 * Answers the calls made to a card detail screen without displaying anything. Each Show overload
 * sends OnClickExit to the parent, so the caller's flow returns at once to where it came from, and
 * the state queries report that nothing is shown or playing. Initialize has to run first, because
 * it supplies that parent.
 */
namespace Veylorn;

/// <summary>The screen with all that is known of a card.</summary>
[Unbuilt("the screen")]
public sealed partial class CharaInfo : Component
{
    public enum SideMenuType
    {
        Party, ArcanaList, Compose, ComposeBase, Reward, Scenario, Helper, Ability, Searcher, Alchemy, LimitBreak, Kakusei, OnlyBack, RuneSet,
        DestinyShop, Biographies, Sortie, OwnHelperBase, OwnHelperSelect, Max,
    }

    /// <summary>
    /// Null until Initialize runs; until then a Show sends no message and raises no error.
    /// </summary>
    SceneObject? _parent;

    public void Initialize(Camera cam2d, SceneObject parent, SideMenuType sideMenuType, SceneObject root3D, PanelCommonMenu? commonMenu) => _parent = parent;

    public void Show(CardInfo card) => _parent?.Send("OnClickExit");
    public void Show(CardInfo card, SideMenuType sideMenuType, CardInfo? supporter, int initiation) => Show(card);

    public SceneObject CharaInfoRoot => Object;

    public static CharaInfo? Create(SceneObject holder) => new SceneObject("Panel_CharaInfo", holder).Add<CharaInfo>();

    public void Show(ArcanaItem item) => _parent?.Send("OnClickExit");
    public void StopVoice() { }
    public void Hide(bool hide) { }
    public void ResetStaticData() { }
    /// <summary>
    /// Calls back with true before returning and saves nothing, so a caller that continues in the
    /// callback is not held up.
    /// </summary>
    public void SaveLockAndWeapon(Action<bool> callback) => callback(true);
    public bool IsShow() => false;
    public bool IsPlayingDrama() => false;
    public QuestDigest? GetSelectedQuest() => null;
    public void Show(FriendInfo friend) => _parent?.Send("OnClickExit");
    public void Show(FixedHelperData helper) => _parent?.Send("OnClickExit");
    public void SetFixedHelperInfo() { }
    public void SetSPBuddyHelperInfo(int hp, int atk) { }
}
