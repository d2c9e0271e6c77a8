/*
 * Joins the book, its edge and the character information screen, and keeps in _state which of them
 * is in front. OnStart passes the book the two static values that CallGoReward set before the
 * reward scene. CallCharaInfo and OnClickExit switch between book and information inside a fade,
 * and EndExpansion leaves for the map.
 */
using static Veylorn.PanelCommonEdge;

namespace Veylorn;

/// <summary>The scene "Expansion": the book, its edge, and the information screen that can cover both.</summary>
public sealed class SeqExpansion : Component
{
    enum State { ExpansionTop, CharaInfo, End }

    /// <summary>Whose page lies open when the player comes back from the reward scene.</summary>
    public static int ExpansionStartCharaId { get; set; }
    public static bool SkipOpenBook { get; set; }

    [Ui] PanelExpansionTop _expansionTop;
    [Ui] PanelCommonEdge _commonEdge;
    [Ui] SceneObject _nullCharaInfo, _root3D;
    [Ui] Camera _camera;

    CharaInfo? _charaInfo;
    State _state;

    protected override void OnStart()
    {
        _commonEdge.Initialize(Object);
        _commonEdge.SetEdgeBaseActive(false);
        _commonEdge.SetObjectActive(ObjectType.Close, true);
        // The static values outlive a scene change, so they are reset after this use; otherwise
        // the next visit would also skip the opening.
        _expansionTop.BringIn(this, _commonEdge, SkipOpenBook, ExpansionStartCharaId);
        (SkipOpenBook, ExpansionStartCharaId) = (false, 0);
    }

    public void CallCharaInfo(int charaId)
    {
        Sfx.Play("SE_TOUCH");
        if (daExpansion.GetCardInfo(charaId) is not { } card)
        {
            DebugUtils.LogError($"キャラクターID:{charaId} を現在所持していません");
            return;
        }
        // Set before the fade begins, so that OnTouchBack no longer turns a page during it.
        _state = State.CharaInfo;
        _expansionTop.SetCharaInfoView(true);
        SequenceManager.StartTransition(TransitionType.Fade, () =>
        {
            // Created on the first call and reused later, since OnClickExit only hides it.
            if (!_charaInfo)
                (_charaInfo = CharaInfo.Create(_nullCharaInfo)!).Initialize(_camera, Object, CharaInfo.SideMenuType.Kakusei, _root3D, _commonEdge.panelCommonMenu);
            _commonEdge.Object.Active = false;
            _charaInfo.Show(card, CharaInfo.SideMenuType.Kakusei);
        });
    }

    public void CallGoReward(int charaId)
    {
        (ExpansionStartCharaId, SkipOpenBook, _state) = (charaId, true, State.End);
        SequenceManager.ChangeSequence("Reward");
    }

    public void CallDispBackButton(bool show) => _commonEdge.SetObjectActive(ObjectType.Back, show);

    public void EndExpansion()
    {
        // Several buttons lead here, and CallGoReward sets End too; the first to leave wins, so
        // the scene is not changed twice.
        if (_state == State.End)
            return;
        _state = State.End;
        SequenceManager.ChangeSequence("Map");
    }

    void OnTouchClose() => EndExpansion();
    void OnClickMap() => EndExpansion();

    void OnTouchBack()
    {
        if (_state == State.ExpansionTop)
            _expansionTop.CloseAbilityListPage();
    }

    void OnClickExit()
    {
        if (_state != State.CharaInfo)
            return;
        SequenceManager.StartTransition(TransitionType.Fade, () =>
        {
            (_commonEdge.Object.Active, _state) = (true, State.ExpansionTop);
            _expansionTop.SetCharaInfoView(false);
            _charaInfo?.Hide();
        });
    }
}
