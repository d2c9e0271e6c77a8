namespace Veylorn;

/// <summary>Cheers a room that was just opened.</summary>
public sealed class Panel_OpenCustomRoomEffect : Component
{
    [Ui] Label _label1, _label2;
    [Ui] Picture _tex;

    Action? _func;

    /// <summary>From now on a tap or the back key calls it.</summary>
    public void Init(Action func) => _func = func;

    public void SetLabel1_RoomName(string name) => _label1.Text = $"[00CD00]{name}[-]開放！";
    public void SetLabel2_Num(int count) => _label2.Text = $"義勇軍成員數達到[00CD00]{count}人[-]，本部增建！";
    public void SetTex(Texture? texture) => _tex.Texture = texture;

    protected override void OnFrame()
    {
        if (SequenceManager.PollBackButton(this))
            OnTap();
    }

    void OnTap() => _func?.Invoke();
}
