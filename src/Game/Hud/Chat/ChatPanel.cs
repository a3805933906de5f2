namespace Ferrowind;

/// What the players of a room write to each other, beside the fight. Who opens his line types, and sends it with Enter.
public sealed class ChatPanel : Component
{
    const float SecondsBeforeFocus = 0.1f, SecondsToRead = 10;
    const int MostLines = 4;

    public InputField messageInputField = null!;

    /// Opens the line; there only for those who have somebody to read it.
    public SceneObject chatButton = null!;

    /// The newest is the lowest.
    public Text lines = null!;

    readonly Queue<string> log = [];

    protected override void OnCreate()
    {
        MethodRegistration();
        messageInputField.Ended += _ =>
        {
            if (Input.KeyPressed(Key.Escape)) Close();
            else SendMessageButtonClicked();
        };
    }

    protected override void OnDestroy()
    {
        PhotonChatPeer.messageReceived -= ChatMessageReceived;
        PhotonChatPeer.broadcastMessageReceived -= BroadcastMessageReceived;
    }

    public void MethodRegistration()
    {
        PhotonChatPeer.messageReceived += ChatMessageReceived;
        PhotonChatPeer.broadcastMessageReceived += BroadcastMessageReceived;
    }

    /// Before a match and after it.
    public void Clear()
    {
        chatButton.Active = World.Rooms.InRoom;
        Close();
        log.Clear();
        ShowLog();
    }

    public void ChatButtonClicked()
    {
        messageInputField.Object.Active = true;
        this.InvokeActionCancelOnDestroy(messageInputField.Focus, SecondsBeforeFocus);
    }

    public void SendMessageButtonClicked()
    {
        string text = messageInputField.Value.Trim();
        Close();
        if (text == "") return;
        PhotonChatPeer.BroadcastMessageInRoom(text);
        AddMessageToMessageLog($"Me : {text}");
    }

    public void BroadcastMessageReceived(RoomPlayer sender, string text) => ChatMessageReceived(sender, text);

    /// One's own line stands there already.
    public void ChatMessageReceived(RoomPlayer sender, string text)
    {
        if (!sender.IsLocal) AddMessageToMessageLog($"{PlayerId.Shorten(sender.Name)} : {text}");
    }

    public void AddMessageToMessageLog(string line)
    {
        if (log.Count == MostLines) log.Dequeue();
        log.Enqueue(line);
        ShowLog();
        this.InvokeActionCancelOnDestroy(() => Forget(line), SecondsToRead);
    }

    void Forget(string line)
    {
        if (!log.TryPeek(out string? oldest) || !ReferenceEquals(oldest, line)) return;
        log.Dequeue();
        ShowLog();
    }

    void ShowLog() => lines.Value = string.Join('\n', log);

    void Close()
    {
        messageInputField.Value = "";
        messageInputField.Object.Active = false;
    }
}
