/*
 * Lets one try cloths on a model and keeps the choice. The atlases live from OnEnable to
 * OnDisable, and OnStart shows the saved cloth or else the one selected beforehand. A click goes
 * through OnCharacterSelected, which changes the model only; the OK button saves. The object name
 * of a thumbnail is the key to its picture, its cloth texture and the saved choice, so renaming
 * one breaks all three.
 */
namespace Ferrowind;

/// Where one chooses what a model wears by its thumbnail. Each is named after its cloth, and has a mark, a ground and a picture.
public sealed class CharacterSelectionPanel : Component
{
    const string Pictures = "CharacterSelectionScreenAtlas", Cloths = "PlayerTextureReferences";
    /// <summary>
    /// Places of the children in each thumbnail, which must stand in this order.
    /// </summary>
    const int Mark = 0, Ground = 1, Picture = 2;

    public ScrollView thumbnails = null!;
    public SceneObject? currentlySelectedCharacter;
    public Renderer modelRenderer = null!;
    public Image topbarImage = null!, bottomBarImage = null!, okButton = null!, backButton = null!;
    public Action? backButtonAction;

    readonly ButtonUpDownAnimation _buttonAnimationBehaviour = new();
    Atlas panelAtlas = null!;
    TextureReferencesByName characterTextureAtlas = null!;

    Transform Grid => thumbnails.Content!;

    protected override void OnEnable() => LoadTextures();
    protected override void OnDisable() => UnLoadTextures();

    protected override void OnStart()
    {
        if (CharacterConfigurationData.IsDataSaved) RestoreData();
        else if (currentlySelectedCharacter != null)
        {
            // With nothing saved, the thumbnail selected beforehand is shown and saved at once.
            OnCharacterSelected(currentlySelectedCharacter);
            SetSelectedCharacterConfig();
        }
    }

    /// <summary>
    /// Needs the cloth textures, so LoadTextures must have run before.
    /// </summary>
    public void OnCharacterSelected(SceneObject thumbnail)
    {
        // ShowMark reads the field when it is called, so the two callbacks can reach the old and
        // the new thumbnail as the helper changes the field through ref.
        Utility.ToggleSliderSelection(thumbnail, ref currentlySelectedCharacter, _buttonAnimationBehaviour, () => ShowMark(false), () => ShowMark(true));
        modelRenderer.Material.Texture = characterTextureAtlas.GetTexture(thumbnail.Name);
    }

    public void OnOkButtonClicked() => SetSelectedCharacterConfig();
    public void OnBackButtonClicked() => backButtonAction?.Invoke();

    /// A name that no thumbnail has changes nothing, and stays saved.
    void RestoreData()
    {
        currentlySelectedCharacter = Utility.GetChildOfName(Grid, CharacterConfigurationData.ClothColorName ?? "") ?? currentlySelectedCharacter;
        if (currentlySelectedCharacter == null) return;
        OnCharacterSelected(currentlySelectedCharacter);
        Utility.GetItemInMaskAreaInScrollRect(currentlySelectedCharacter.Transform, thumbnails);
    }

    /// <summary>
    /// Writes null when nothing is selected.
    /// </summary>
    void SetSelectedCharacterConfig() => CharacterConfigurationData.ClothColorName = currentlySelectedCharacter?.Name;

    void ShowMark(bool shows)
    {
        if (currentlySelectedCharacter != null) currentlySelectedCharacter.Transform[Mark].Object.Active = shows;
    }

    void LoadTextures()
    {
        (panelAtlas, characterTextureAtlas) = (new(Pictures), new(Cloths));
        panelAtlas.AssignSprite(topbarImage, "topbar");
        panelAtlas.AssignSprite(bottomBarImage, "bottombar");
        foreach (var button in new[] { okButton, backButton }) panelAtlas.AssignSprite(button, "buttonbg");
        for (int i = 0; i < Grid.Count; i++)
        {
            panelAtlas.AssignSprite(Part(i, Mark), "thumbnailselected");
            panelAtlas.AssignSprite(Part(i, Ground), "thumbnailbg");
            // The picture is found by the name of the thumbnail, while mark and ground are the
            // same for all.
            panelAtlas.AssignSprite(Part(i, Picture), Grid[i].Object.Name);
        }
        // Comes last, when the new sprites are already in use.
        Assets.UnloadUnused();
    }

    /// <summary>
    /// Each LoadTextures makes new atlases, so each must be followed by this before the next.
    /// </summary>
    void UnLoadTextures()
    {
        panelAtlas.DestroyAtlas();
        characterTextureAtlas.DestroyAtlas();
    }

    /// <summary>
    /// A thumbnail needs an Image on each of its three parts.
    /// </summary>
    Image Part(int thumbnail, int part) => Grid[thumbnail][part].Object.Get<Image>()!;
}
