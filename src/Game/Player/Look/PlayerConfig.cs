using System.Globalization;

namespace Ferrowind;

/// What a player looks like: the parts of his body and the clothes that they wear. Others learn it as a text such as "3,2": soldier 3 in clothes 2.
public sealed class PlayerConfig : MonobehaviorBase, IPlayerConfigParticipant
{
    const string Textures = "textures/", Arms = "Arms";

    public PlayerManager player = null!;
    public List<PlayerItem> bodyItems = [];

    byte currentlyEquippedTexture = 1;
    int combination;
    bool _setOnce;

    public bool IsAI { get; set; }
    [field: NotCopied] public PlayerConfigMediator? Mediator { get; set; }

    protected override void OnCreate() => PlayerConfigMediator.CreateInstance(this);

    public bool IsLocalPlayer() => Mediator!.IsLocalPlayer();

    /// The human wears what he has chosen, a bot the clothes with the number of its body.
    public void Initialize()
    {
        if (!this.RunsHere) return;
        int body = player.playerPrefabId;
        (combination, currentlyEquippedTexture) = IsAI ? (body, (byte)body) : DataManager.Instance.LookAs(body);
        ChangeAccordingToItemsSelection(PlayerCombinationsHolder.Instance.GetplayerCombinationIdList(combination));
        InitializeAgain();
    }

    public void InitializeAgain()
    {
        if (this.RunsHere) SendEquippedItems(SavePlayerItems([combination, currentlyEquippedTexture]));
    }

    public void SendPlayerAvatarId(byte playerId) => Mediator!.SendPlayerAvatarId(playerId);

    /// Changes nothing: the text about the clothes tells the body, too.
    public void ReceivePlayerAvatarId(byte playerId) { }

    public void SendEquippedItems(string pItems) => Mediator!.SendEquippedItems(pItems);

    public void ReceiveEquippedItems(string pItems)
    {
        if (LoadPlayerItems(pItems) is { Count: > 0 } items) ChangeAccordingToItemsSelection(items);
    }

    public static string SavePlayerItems(List<int> items) => Utility.ToCommaSeparateList(items);

    /// A text that isn't one changes nothing.
    public List<int>? LoadPlayerItems(string pItems)
    {
        string[] parts = pItems.Split(',');
        int texture = currentlyEquippedTexture;
        if (!TryRead(parts[0], out int id) || parts.Length > 1 && !TryRead(parts[1], out texture)) return null;
        currentlyEquippedTexture = (byte)texture;
        return PlayerCombinationsHolder.Instance.GetplayerCombinationIdList(id);

        static bool TryRead(string text, out int number) => int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out number);
    }

    /// Gives the sleeves before his eyes the cloth of his body.
    public void DressArms(SceneObject weapon)
    {
        if (_setOnce && bodyItems.Count > 0 && Utility.GetChildOfName(weapon.Transform, Arms)?.Get<Renderer>() is { } arms)
            Dress(arms, bodyItems[0].texturePrefix);
    }

    void ChangeAccordingToItemsSelection(List<int>? items)
    {
        if (_setOnce || items == null) return;
        _setOnce = true;
        foreach (var part in bodyItems)
        {
            if (items.Contains(part.itemId)) Dress(part.item, part.texturePrefix);
            else part.item.Object.Destroy();
        }
        bodyItems.RemoveAll(part => !items.Contains(part.itemId));
        if (this.RunsHere) PlayerItemsEffectManager.ConfigureItemsFunctions(this);
        foreach (var weapon in player.playerViewManager.fpsCharacter.Live()?.GetAllBelow<GunData>(hidden: true) ?? []) DressArms(weapon.Object);
        SkinnedMeshCombiner.Combine([.. bodyItems.Select(part => part.item)], string.Join('+', bodyItems.Select(part => part.itemId)));
    }

    void Dress(Renderer part, string prefix)
    {
        if (currentlyEquippedTexture == 0) return;
        if (Assets.Load<Material>(string.Create(CultureInfo.InvariantCulture, $"{Textures}{prefix}{currentlyEquippedTexture}")) is { } clothes)
            part.SharedMaterials = [clothes];
    }
}
