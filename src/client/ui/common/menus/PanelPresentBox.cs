/*
 * Compares the player's present count with the number on show in each frame once the data is
 * ready, and rewrites label and marker when they differ. A touch goes to the owner if that object
 * carries a PanelCommonMenu, and otherwise straight to Exec, which changes to the present
 * sequence. Initialize has to come before the first touch, or the menu is never asked.
 */
namespace Veylorn;

/// <summary>The way to the present box. It hops while something waits there.</summary>
public sealed class PanelPresentBox : Component
{
    public const string TemplatePath = "2D/Prefab/Common/Ver3/Panel_PresentBox";

    static readonly string[] _animlist = ["Home_Present_idle01", "Home_Present_appeal01"];

    [Ui] Label _labelCount;
    [Ui] SceneObject _nullCount;
    [Ui] ClipPlayer _animation;
    [Ui] Button _button;

    SceneObject? _owner;
    /// <summary>
    /// Starts at -1 so that a first count of 0 still differs and is written.
    /// </summary>
    int _dispLabelCount = -1;

    public void Initialize(SceneObject owner) => _owner = owner;

    /// <summary>The menu asks its screen before it leaves; elsewhere nothing can get lost.</summary>
    public void OnTouch()
    {
        if (_owner?.Get<PanelCommonMenu>() is not null)
            _owner.Send("OnTouchPresent", required: true);
        else
            Exec();
    }

    public void Exec()
    {
        if (Scenes.Current == "Present")
            return;
        Sfx.Play("SE_TOUCH");
        PanelCommonMenu.ResetPlans();
        SeqPresent.ClearFilterList();
        SequenceManager.ChangeSequence("Present");
    }

    public void SetButtonEnabled(bool enabled) => _button.IsEnabled = enabled;

    public void SetDepth(int depth) => Get<Panel>()?.Depth = depth;

    protected override void OnFrame()
    {
        if (!DataManager.isInitialize)
            return;
        var count = DataManager.user.player?.presentCnt ?? 0;
        if (_dispLabelCount != count)
        {
            _nullCount.Active = count > 0;
            _labelCount.Text = StringUtil.IntToString(count);
            _dispLabelCount = count;
        }
        var clip = _animlist[count > 0 ? 1 : 0];
        // Asked in each frame, so a clip that has ended is started again while a running one isn't
        // disturbed.
        if (!_animation.IsPlaying(clip))
            _animation.Play(clip);
    }
}
