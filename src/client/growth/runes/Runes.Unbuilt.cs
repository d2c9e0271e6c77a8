/*
 * Lets the rune draw and the rune board be called without showing anything: the effect counts as
 * finished at once, and the board answers with a message to its owner.
 */
namespace Veylorn;

/// <summary>Reveals the runes of a draw.</summary>
[Unbuilt("the presentation")]
public sealed partial class PanelGetRunesEffect : Component
{
    public void Initialize(SceneObject owner, CardResourceManager resourceManager) { }
    public void SetRunes(int[] runeIds) { }
    public void Play() => Log.Unbuilt();
    public void Skip() { }
    public bool IsFinished() => true;
}

/// <summary>The board on which runes are set.</summary>
[Unbuilt("the board")]
public sealed partial class PanelSetRunes : Component
{
    SceneObject? _owner;

    public void Initialize(SceneObject owner, CardResourceManager resourceManager, ModelCameraInfo modelCamera, Camera camera, SceneObject root3D) => _owner = owner;
    /// <summary>
    /// The result isn't read; without an earlier Initialize there is no owner and nothing is sent.
    /// </summary>
    public void SetInfo(CharaResultInfo result) => _owner?.Send("CallDecideResetRunes");
}
