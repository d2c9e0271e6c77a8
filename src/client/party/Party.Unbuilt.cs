/*
 * Gives the party screens' lists and windows members that answer without showing anything: the
 * card lookup returns null, callbacks run within the call itself, and the remaining methods only
 * call Log.Unbuilt.
 */
namespace Veylorn;

[Unbuilt("the list")]
public sealed partial class PanelPartyList : Component
{
    public SceneObject? GetSubCardItem(int idx) => null;
}

[Unbuilt("the window")]
public sealed partial class PanelAutoParty : Component
{
    public enum FilterType { Job1, Job2, Job3, Job4, Job5, Rare5, Rare4, Rare3, Rare2, Rare1, Max }
}

[Unbuilt("the window")]
public sealed partial class UnionPassiveWindow : DialogBase
{
    public enum Mode { All, Target }

    /// <summary>
    /// The finish callback runs before this returns, so a caller's state must be ready beforehand;
    /// the mode and the characters play no part.
    /// </summary>
    public void BringIn(Mode mode, ReleaseUnionPassiveCharacter[]? charas, Action? finishCallback, int depth = 700) => finishCallback?.Invoke();
}

[Unbuilt("the display")]
public sealed partial class SelectedHeroicSkill : Component
{
    public void Clear() => Log.Unbuilt();
    public void SetHeroicSkillInfo(int charaId) => Log.Unbuilt();
    public void SetHeroicSkillEnable(bool enable) => Log.Unbuilt();
}

[Unbuilt("the window")]
public sealed partial class PanelUseItemDialog : Component
{
    public enum TitleType { None, WithCaution, Max }

    /// <summary>
    /// Answers false at once, whichever buttons were asked for.
    /// </summary>
    public void SetCommonDialog(Action<bool>? callback, TitleType titleType, string message, bool okButton, bool cancelButton, int cid) => callback?.Invoke(false);
    public void SetOKButtonTxt(string txt) => Log.Unbuilt();
    public void SetCancelButtonTxt(string txt, bool androidBack = true) => Log.Unbuilt();
    public void Dismiss(bool destroy = false) => Log.Unbuilt();
}
