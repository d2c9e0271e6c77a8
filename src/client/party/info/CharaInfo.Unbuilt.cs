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

    SceneObject? _parent;

    public void Initialize(Camera cam2d, SceneObject parent, SideMenuType sideMenuType, SceneObject root3D, PanelCommonMenu? commonMenu) => _parent = parent;

    public void Show(CardInfo card) => _parent?.Send("OnClickExit");
}
