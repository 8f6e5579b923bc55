using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>A sheet of paper with an item's picture, date and text. It is as high as they need.</summary>
public sealed class TitleNewsDialogMainSection : GenericDialogSectionBase
{
    private const float PictureMargin = 18;
    private const float TextMargin = 32;
    private const float UsualAspect = 1128f / 500;
    private const float MostExtraHeight = 300;

    /// <summary>All but a narrow margin, so that the text stays on the paper.</summary>
    private const float MostCutHeight = 12;

    private const int MostPictureBytes = 2_000_000;
    private const int LongestPictureSide = 2048;

    [Authored]
    private Transform titleNewsContentBackground = null!;

    [Authored]
    private Transform pictureArea = null!;

    [Authored]
    private Sprite titleNewsImage = null!;

    [Authored]
    private SceneObject imageSpinner = null!;

    [Authored]
    private SceneObject gardener = null!;

    [Authored]
    private Label titleNewsPostDateText = null!;

    [Authored]
    private Label titleNewsBodyText = null!;

    private float paperWidth;
    private float extraHeight;
    private float pictureAspect = UsualAspect;

    /// <param name="onImageLoaded">Also called for a picture that fails; then the section is lower.</param>
    public void Init(TitleNewsDialogBodyJsonData body, float paperWidth, Action onImageLoaded)
    {
        (this.paperWidth, extraHeight) = (
            paperWidth,
            Math.Clamp(100 * body.messageAreaHeightDelta, -MostCutHeight, MostExtraHeight)
        );
        (titleNewsPostDateText.Text, titleNewsBodyText.Text) = (body.postDate, body.message);
        gardener.IsActiveSelf = body.isNoNews;
        if (body.isNoNews)
            titleNewsBodyText.Alignment = TextAlignment.Top;

        var address = Stage.Get<InfoPages>().Resolve(body.imageURL);
        imageSpinner.IsActiveSelf = address is not null;
        Arrange(hasPicture: address is not null || body.isNoNews);
        if (address is not null)
            lifetime.DownloadPicture(address, MostPictureBytes, LongestPictureSide, ShowPicture);

        void ShowPicture(Picture? picture)
        {
            imageSpinner.IsActiveSelf = false;
            if (picture is not null)
            {
                lifetime.OnEnd(picture.Texture.Dispose);
                pictureAspect = picture.Size.X / picture.Size.Y;
            }

            (titleNewsImage.Picture, titleNewsImage.Object.IsActiveSelf) = (picture, picture is not null);
            Arrange(hasPicture: picture is not null);
            onImageLoaded();
        }
    }

    private void Arrange(bool hasPicture)
    {
        var pictureWidth = paperWidth - 2 * PictureMargin;
        pictureArea.Size = new Vector2(pictureWidth, pictureWidth / pictureAspect);
        var top = hasPicture ? PictureMargin + pictureArea.Size.Y + 10 : TextMargin;
        foreach (var label in new[] { titleNewsPostDateText, titleNewsBodyText }.Where(label => label.Text.Length > 0))
        {
            label.Transform.Size = new Vector2(paperWidth - 2 * TextMargin, 0);
            label.Transform.Size += new Vector2(0, label.PreferredHeight + 2);
            label.Transform.Offset = new Vector2(0, -top);
            top += label.Transform.Size.Y;
        }

        height = top + extraHeight + TextMargin;
        titleNewsContentBackground.Size = new Vector2(paperWidth, height);
    }
}

[Authored]
public sealed class TitleNewsDialogMainSectionData : ViewDataTemplate;
