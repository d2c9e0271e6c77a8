/*
 * Shows a marker with one head per waiting hero and loops an idle clip. Initialize can run again
 * to renew the faces, and PlayEffect plays the marker's entrance on top.
 */
namespace Veylorn;

/// <summary>The marker over a place where the story goes on, with the faces of those who wait there.</summary>
public sealed class PanelMapNext : Component
{
    const string Idle = "Panel_MapIconNext_idle01";

    [Ui] SceneObject _nullIconRoot;
    [Ui] Sprite[] _spriteIcon;
    [Ui] Grid _heads;
    [Ui] ClipPlayer _animation;

    OneShotEffect? _nullNextEffect;

    public bool IsPlayEffect() => _nullNextEffect;
    public void SetIconActive(bool enable) => _nullIconRoot.Active = enable;
    /// <summary>
    /// An index beyond the heads is ignored.
    /// </summary>
    public void SetCharaID(int index, int chara_id) => _spriteIcon.ElementAtOrDefault(index)?.SpriteName = $"Home_{chara_id:D4}_Head";

    public void Initialize(SceneObject owner, IReadOnlyList<int>? charaList)
    {
        foreach (var (i, head) in _spriteIcon.Index())
        {
            // Heroes beyond the number of heads aren't shown. With a null list the comparison is
            // false, so the heads are all hidden.
            head.Object.Active = i < charaList?.Count;
            if (head.Object.Active)
                SetCharaID(i, daQuest.GetHeroCharaID(charaList![i]));
        }
        _heads.Reposition();
        _animation.Play(Idle);
    }

    public void PlayEffect()
    {
        // While an effect still exists another call does nothing, so the entrance doesn't restart
        // halfway.
        if (_nullNextEffect)
            return;
        _nullNextEffect = OneShotEffect.Play("Map/Ver3/MapIcon/MapNext_Eff01", Object);
        SetIconActive(true);
        _animation.Play("Panel_MapIconNext_in01");
        // Queued rather than played, so that the idle clip doesn't cut off the entrance.
        _animation.Queue(Idle);
    }
}
