namespace Veylorn;

/// <summary>A window about teachers and students. It answers once, and stays until whoever opened it dismisses it.</summary>
public abstract class MentoringWindow : DialogBase, IAnsweringWindow
{
    public const string Templates = "2D/Prefab/Friend/Teacher/";

    protected Action<bool>? _callback;
    protected bool _selected;

    protected static MasterTeacherSettingData Setting => DataManager.teacher.masterData?.setting ?? new();

    /// <param name="callback">None keeps the one that it has.</param>
    public virtual void BringIn(Action<bool>? callback)
    {
        (_callback, _selected) = (callback ?? _callback, false);
        BringIn();
    }

    public override void Dismiss(bool destroy)
    {
        // One that has stepped aside has no closing movement left whose end would destroy it.
        if (destroy && !IsOpen())
            Object.Destroy();
        else
            base.Dismiss(destroy);
    }

    protected override void Ok() => Answer(true);
    protected override void Cancel() => Answer(false, "SE_CANCEL");

    protected override void OnBackKey() => Ok();

    protected override bool TakesBackKey => IsOpen() && !_selected && _dialogTweener.Direction == TweenDirection.Forward;

    protected void Answer(bool answer, string sound = "SE_TOUCH")
    {
        if (Decide(sound))
            _callback?.Invoke(answer);
    }

    /// <summary>False when a button has been pressed already.</summary>
    protected bool Decide(string sound = "SE_TOUCH")
    {
        if (_selected)
            return false;
        Sfx.Play(sound);
        return _selected = true;
    }
}
